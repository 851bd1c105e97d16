/** A point of the window. */
export interface Place {
  x: number;
  y: number;
}

export interface ShieldModule {
  /**
   * Lets no tap through around a point, for as long as the second tap of a double tap can take. A touch elsewhere ends it:
   * what follows that one is no second tap.
   */
  shieldPlace(place: Place): void;
  /** Hears of each touch, and tells whether the app itself has to hold it back. */
  meetsShield(place: Place): boolean;
}

/** Computers take two clicks within this time for a double one: the later was meant for what stood there before. */
export const SHIELD_MS = 500;
/** How far from the first one the second tap of a double tap can be. */
export const SHIELD_REACH = 32;
