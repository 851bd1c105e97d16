import {chatRules} from '../rules/chat';
import {communityRules} from '../rules/community';
import {contentRules} from '../rules/content';
import {organiserRules} from '../rules/organisers';
import {peopleRules} from '../rules/people';
import {personalRules} from '../rules/personal';
import {questionRules} from '../rules/questions';
import {socialRules} from '../rules/social';
import {type AllRules} from './TableRules';

/** The tables that the app reads and writes directly. All others are reached through services alone. */
export const allRules: AllRules = {
  ...peopleRules,
  ...contentRules,
  ...personalRules,
  ...socialRules,
  ...communityRules,
  ...questionRules,
  ...chatRules,
  ...organiserRules,
};
