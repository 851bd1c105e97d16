/** Metres between a point and a position "latitude,longitude"; NaN when the position can't be read. */
export function haversineDistance(latitude: number, longitude: number, position: string): number {
  const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
  const [otherLatitude, otherLongitude] = position.split(',').map(parseFloat);
  const a =
    Math.sin(toRadians(otherLatitude - latitude) / 2) ** 2 +
    Math.cos(toRadians(latitude)) *
      Math.cos(toRadians(otherLatitude)) *
      Math.sin(toRadians(otherLongitude - longitude) / 2) ** 2;
  return 6371000 * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}
