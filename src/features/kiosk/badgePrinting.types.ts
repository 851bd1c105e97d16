import {type PrintAnswer} from '@/platform/printer.types';

/** The size of a badge: in pixels at 96 per inch for its preview, and in dots of the printer. */
export type BadgePageSize = {width: number; height: number; zebraPageWidth: number; zebraPageHeight: number};

/** A badge whose pictures are written. It stays with its attendee, whoever comes next. */
export type PreparedBadge = {
  /** Goes up with each preparation. */
  preparation: number;
  appuserid: number;
  pageSize: BadgePageSize;
  /** Files in the documents folder, without ending. The turned one exists only for a badge on two pages. */
  images: {front: string; back: string};
};

/** What the scan screens know of the device's printer, whatever its kind and connection. */
export type BadgePrinter = {
  /** Whether the printer answers. Nothing is shown for one that can't be asked, as by USB. */
  isOnline: boolean | undefined;
  /** Called when a badge is begun, so that the printer has been looked at by the time the badge is printed. */
  lookAtPrinter: () => void;
  /**
   * Prints all pages of a badge and always ends: with "YES", with the reason of a failure, or with nothing when
   * `signal` was aborted before the first page went out. The scan screens never start a second print beside it.
   */
  print: (badge: PreparedBadge, signal: AbortSignal) => Promise<PrintAnswer | undefined>;
};
