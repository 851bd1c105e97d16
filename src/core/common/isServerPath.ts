/** Whether it is the path of a file on the server, and not of one on the device. */
export const isServerPath = (path: unknown): path is string => typeof path === 'string' && path.startsWith('morvella/');
