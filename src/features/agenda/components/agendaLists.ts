import {type ComponentType} from 'react';

import {Meetings} from '@/features/networking/components/Meetings';
import {MyActivity} from './MyActivity';
import {MySessions} from './MySessions';

/** The lists of the user's agenda. A list that the app doesn't have is not offered. */
export const agendaLists: {sessions: ComponentType; meetings?: ComponentType; activities: ComponentType} = {
  sessions: MySessions,
  meetings: Meetings,
  activities: MyActivity,
};

export type AgendaList = keyof typeof agendaLists;
