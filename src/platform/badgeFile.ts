import {files} from './files';

/** Where the picture lies of the badge that is being printed, and on two pages that of its turned back side. */
export const badgeFile = (side: 'front' | 'back') =>
  `${files.documentsPath}/${side === 'front' ? 'badge' : 'badge180'}.png`;
