import {type RefObject} from 'react';

import {ChatThread} from './ChatThread';
import {Meetings} from './Meetings';
import {SuggestedContacts} from './SuggestedContacts';

export type SegmentProps = {
  /** Gets the segment's list, which the bottom bar brings back to its top. */
  refList: RefObject<unknown>;
};

/** The parts of the messages screen. */
export const messageSegments = {suggested: SuggestedContacts, chat: ChatThread, meetings: Meetings};

export type MessageSegment = keyof typeof messageSegments;
