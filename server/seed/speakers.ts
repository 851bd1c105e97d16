/*
 * Fills the speaker table of the Harbour event from a text table, one record for each line. The
 * cells arrive as text in the order of the columns, and seedSpeakers converts them, adds values
 * common to all speakers and then lays the entry of the same id in `special` over them. The id is
 * thus what ties the two lists together: renumbering a speaker in one means renumbering it in the
 * other.
 */
import {ids} from '../domain/people';
import {type Row} from '../tables/schema';
import {document, HARBOUR, image, rows, type Seed, slug} from './Seed';

/** Id, name, position, company, country, category, interests, and what the programme says about them. */
const speakers = rows(`
1201 | Sam Okoye | Boat builder | Slipway Nine | Nigeria | Keynote | 352, 354 | Sam builds boats from wood that has already had a life: floors, masts, once a church door. He learned the trade in Lagos, forgot half of it in Bergen, and found it again on this dock.
1202 | Lena Vik | Naval architect | Fjordworks | Norway | Keynote | 354, 356 | Lena draws ferries that cross without a sound. She keeps a list of every harbour wall that she has touched; it has 211 lines.
1203 | Maja Holm | Mast maker | Loft & Line | Norway | Panel | 352 | Maja listens to a log before she cuts it. If it sounds dull, it becomes a bench.
1204 | Matteo Bruno | Tar burner | Pine & Kiln | France |  | 352 | Matteo cooks tar for eleven days without leaving the kiln. He reads novels there, all of them set at sea.
1205 | Inês Duarte | Harbour pilot | Port of Lisbon | Portugal | Panel | 355, 358 | Inês brings three ships a night through the narrow part, and has never raised her voice on the radio.
1206 | Karim Alaoui | River scientist | Estuary Lab | Morocco | Panel | 355, 356 | Karim counts grains of sand for a living, and knows which of them came from the mountains.
1207 | Niamh Byrne | Rowing coach | River School | Ireland |  | 355, 357 | Niamh has taught two thousand people to row and one dog to sit still.
1208 | Clara Moreau | Sail maker | Loft & Line | France | Panel | 353 | Clara sews by hand where it matters and by machine where it is straight.
1209 | Tomás Rojas | Rigger | Northwind Rigging | Chile |  | 351 | Tomás ties a bowline behind his back in two seconds, and will show you how in ten.
1210 | Aiko Tanaka | Navigator | Maritime Archive | Japan |  | 355 | Aiko crossed the Pacific with a sextant, a watch and a very good friend.
1211 | Elsa Lunde | Tidal engineer | Bluecrane Energy | Norway | Panel | 356 | Elsa put a turbine under the old bridge. The eels were asked first.
1212 | Rui Matos | Host | Harbour Makers | Portugal |  | 358 | Rui knows where everything is, and most of it is where he left it.
`);

/** What some have beyond that, or lack. */
const special: Record<number, Partial<Row<'speaker'>>> = {
  1201: {
    featured: 1,
    email: 'sam@demo.test',
    phone: '+1 202 555 0144',
    file1: document('sam_slides.pdf'),
    linkedin: 'https://people.test/sam-okoye',
    instagram: 'https://pictures.test/slipwaynine',
    formsettings: {formlayout: 'sectionwise', profileimage_visibility: 'optional'},
  },
  1202: {featured: 2, linkedin: 'https://people.test/lena-vik'},
  1205: {featured: 3},
  1209: {enablechat: 0},
  1210: {profileimage: null, profilethumbimage: null},
};

export function seedSpeakers(seed: Seed): void {
  const {db} = seed;
  // The names here follow the columns of the text table by position, so a column added in the
  // middle shifts all that come after it.
  for (const [number, name, position, company, country, categorytitle, interests, description] of speakers) {
    const speakerid = Number(number);
    // The first word becomes the first name and the rest the last name: "Sam Okoye" gives "Sam"
    // and "Okoye". A name of one word would get an empty last name.
    const [firstname, ...rest] = name.split(' ');
    // The path comes from the name, so renaming a speaker also changes which picture is asked for.
    const picture = image(`speakers/${slug(name)}`);
    // The order of the fields matters. `special` comes after the common values and wins, so
    // speaker 1201 gets featured 1 instead of 100,000. It replaces whole fields: its formsettings
    // must repeat profileimage_visibility, or that would be lost. createdon comes last and can't
    // be overridden.
    db.speaker.insert({
      speakerid,
      eventid: HARBOUR,
      firstname,
      lastname: rest.join(' '),
      position,
      company,
      country,
      categorytitle,
      interests: ids(interests),
      description,
      profileimage: picture,
      profilethumbimage: picture,
      featured: 100_000,
      enablechat: 1,
      formsettings: {formlayout: 'singlepage', profileimage_visibility: 'optional'},
      ...special[speakerid],
      createdon: seed.at(-30, '09:00'),
    });
  }
}
