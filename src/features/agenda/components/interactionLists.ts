import {type ComponentType} from 'react';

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
} = {};
