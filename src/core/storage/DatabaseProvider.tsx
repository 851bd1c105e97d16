import {type ReactNode, useState} from 'react';

import {openRealmInstance} from './database';

/** Opens the database before the first screen asks for rows, and keeps it open as long as the app runs. */
export function DatabaseProvider({children}: {children: ReactNode}) {
  useState(openRealmInstance);
  return children;
}
