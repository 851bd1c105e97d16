import {type ComponentType} from 'react';

import {LiveqaAskQuestion} from '@/features/engagement/components/LiveqaAskQuestion';
import {LiveQAListUI} from '@/features/engagement/components/LiveQAListUI';
import {PollListUI} from '@/features/engagement/components/PollListUI';

type Moderated = {
  sessionid: number;
  /** The user moderates the session's questions. */
  isAdmin: boolean;
};

/** What stands below a session's video. What the app doesn't have is not offered. */
export const interactionLists: {
  liveQA?: ComponentType<Moderated>;
  askQuestion?: ComponentType<Moderated>;
  polls?: ComponentType<{sessionid: number}>;
} = {
  liveQA: LiveQAListUI,
  askQuestion: LiveqaAskQuestion,
  polls: PollListUI,
};
