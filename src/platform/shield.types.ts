/** A point of the window. */
export interface Place {
  x: number;
  y: number;
}

export interface ShieldModule {
  /** Lets no tap through around a point, for as long as the second tap of a double tap can take. */
  shieldPlace(place: Place): void;
  /** Whether the app itself has to hold back a tap at this point. */
  isShielded(place: Place): boolean;
}

/** Computers take two clicks within this time for a double one: the later was meant for what stood there before. */
export const SHIELD_MS = 500;
/** How far from the first one the second tap of a double tap can be. */
export const SHIELD_REACH = 32;
