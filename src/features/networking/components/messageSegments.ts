import {type ComponentType, type RefObject} from 'react';

import {ChatThread} from './ChatThread';
import {Meetings} from './Meetings';
import {SuggestedContacts} from './SuggestedContacts';

export type SegmentProps = {
  /** Gets the segment's list, which the bottom bar brings back to its top. */
  refList: RefObject<unknown>;
};

/** The parts of the messages screen, in their order. One that the app doesn't have is not offered. */
export const messageSegments: {
  suggested?: ComponentType<SegmentProps>;
  chat: ComponentType<SegmentProps>;
  meetings?: ComponentType<SegmentProps>;
} = {suggested: SuggestedContacts, chat: ChatThread, meetings: Meetings};

export type MessageSegment = keyof typeof messageSegments;
