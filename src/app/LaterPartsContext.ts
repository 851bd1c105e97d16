import {createContext} from 'react';

import {type laterParts} from './laterParts';

export type LaterParts = typeof laterParts;

/** Empty until everything after the splash can be shown. */
export const LaterPartsContext = createContext<LaterParts | undefined>(undefined);
