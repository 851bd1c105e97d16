export interface Position {
  coords: {latitude: number; longitude: number};
}

export interface LocationModule {
  /** Rejects without permission, or when no position is found. */
  getCurrentLocation(): Promise<Position>;
}
