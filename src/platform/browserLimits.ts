/** What the browser build can't do although the app on the phone can. The README quotes these sentences. */
export const browserLimits: readonly string[] = [
  'Reminders and notices appear only while the page is open, and a push comes only from the page around the app.',
  'The calendar is one of the app’s own: the browser’s user has none that a page could reach.',
  'Photos, videos and documents come from the file dialog; photos are cut in the middle, without a frame to move.',
  'Without a camera, codes are typed.',
  'Sharing saves a file among the downloads or copies a text.',
  'Videos and sounds start by themselves only after the page was touched.',
  'Pages of other sites can refuse to be shown inside the app, get no request headers, and keep their cookies.',
  'Links in plain HTML open in a new tab, and "back" on a page inside the app steps through the history of the whole tab.',
  'Printers are simulated: a page can’t open the connection that a label printer needs.',
  'The window decides between upright and wide; nothing locks it.',
  'Saved data is kept by the browser, which can clear it, and two tabs overwrite each other’s.',
];
