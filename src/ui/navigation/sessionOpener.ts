type Opener = (sessionid: number) => void;

let open: Opener | undefined;

/** The app's services hand in here the gate that every session is opened through. */
export function registerSessionOpener(opener: Opener): void {
  open = opener;
}

/** Opens a session, unless its places or tickets keep the user out. */
export function enterSession(sessionid: number): void {
  open?.(sessionid);
}
