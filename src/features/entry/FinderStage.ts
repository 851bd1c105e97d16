/** The finder only ever moves forward. */
export enum FinderStage {
  Logo,
  Introduction,
  Search,
}
