/**
 * Makes exhibitor records from a list of names, deriving the other varying fields from the
 * position, so the same names give the same rows.
 */
export const EXHIBITORS = 5000;

export const exhibitorRows = (names: string[]) =>
  names.map((name, index) => ({
    exhibitorid: index + 1,
    name,
    displayorder: index,
    featured: false,
    isactive: true,
    // Without the digits that are searched for.
    booth: 'ABCDEFGH'[index % 8],
    industry: `Industry ${index % 40}`,
    country: `Country ${index % 60}`,
    categories: [`Category ${index % 90}`],
    profileimage: `morvella/2417/images/exhibitors/x${index}.png`,
  }));
