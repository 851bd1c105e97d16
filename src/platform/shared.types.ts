/** Ends a listener or a running watch. */
export type Remove = () => void;
