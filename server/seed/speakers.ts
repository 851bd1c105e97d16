import {document, HARBOUR, image, type Seed, slug, t} from './Seed';

interface Speaker {
  id: number;
  name: string;
  position: string;
  company: string;
  country: string;
  category: 'Keynote' | 'Panel' | '';
  about: string;
  interests: number[];
  featured?: number;
  more?: object;
}

const speakers: Speaker[] = [
  {
    id: 1201,
    name: 'Sam Okoye',
    position: 'Boat builder',
    company: 'Slipway Nine',
    country: 'Nigeria',
    category: 'Keynote',
    about: t(
      'Sam builds boats from wood that has already had a life: floors, masts, once a church door. He learned the trade in Lagos, forgot half of it in Bergen, and found it again on this dock.',
      'Sam construit des bateaux avec du bois qui a déjà vécu : des planchers, des mâts, et même une porte d’église.',
      'يبني سام القوارب من خشب عاش حياة سابقة: أرضيات وصوارٍ، ومرة باب كنيسة.',
    ),
    interests: [352, 354],
    featured: 1,
    more: {
      email: 'sam@demo.test',
      phone: '+1 202 555 0144',
      file1: document('sam_slides.pdf'),
      linkedin: 'https://people.test/sam-okoye',
      instagram: 'https://pictures.test/slipwaynine',
      formsettings: {formlayout: 'sectionwise', profileimage_visibility: 'optional'},
    },
  },
  {
    id: 1202,
    name: 'Lena Vik',
    position: 'Naval architect',
    company: 'Fjordworks',
    country: 'Norway',
    category: 'Keynote',
    about: t(
      'Lena draws ferries that cross without a sound. She keeps a list of every harbour wall that she has touched; it has 211 lines.',
      'Lena dessine des bacs qui traversent sans un bruit.',
      'ترسم لينا عبّارات تعبر بلا صوت.',
    ),
    interests: [354, 356],
    featured: 2,
    more: {linkedin: 'https://people.test/lena-vik'},
  },
  {
    id: 1203,
    name: 'Bea Holm',
    position: 'Mast maker',
    company: 'Loft & Line',
    country: 'Norway',
    category: 'Panel',
    about: 'Bea listens to a log before she cuts it. If it sounds dull, it becomes a bench.',
    interests: [352],
  },
  {
    id: 1204,
    name: 'Matteo Bruno',
    position: 'Tar burner',
    company: 'Pine & Kiln',
    country: 'France',
    category: '',
    about: 'Matteo cooks tar for eleven days without leaving the kiln. He reads novels there, all of them set at sea.',
    interests: [352],
  },
  {
    id: 1205,
    name: 'Inês Duarte',
    position: 'Harbour pilot',
    company: 'Port of Lisbon',
    country: 'Portugal',
    category: 'Panel',
    about: t(
      'Inês brings three ships a night through the narrow part, and has never raised her voice on the radio.',
      'Inês fait passer trois navires par nuit dans la partie étroite du fleuve.',
    ),
    interests: [355, 358],
    featured: 3,
  },
  {
    id: 1206,
    name: 'Karim Alaoui',
    position: 'River scientist',
    company: 'Estuary Lab',
    country: 'Morocco',
    category: 'Panel',
    about: 'Karim counts grains of sand for a living, and knows which of them came from the mountains.',
    interests: [355, 356],
  },
  {
    id: 1207,
    name: 'Niamh Byrne',
    position: 'Rowing coach',
    company: 'River School',
    country: 'Ireland',
    category: '',
    about: 'Niamh has taught two thousand people to row and one dog to sit still.',
    interests: [355, 357],
  },
  {
    id: 1208,
    name: 'Clara Moreau',
    position: 'Sail maker',
    company: 'Loft & Line',
    country: 'France',
    category: 'Panel',
    about: 'Clara sews by hand where it matters and by machine where it is straight.',
    interests: [353],
  },
  {
    id: 1209,
    name: 'Tomás Rojas',
    position: 'Rigger',
    company: 'Northwind Rigging',
    country: 'Chile',
    category: '',
    about: 'Tomás ties a bowline behind his back in two seconds, and will show you how in ten.',
    interests: [351],
    more: {enablechat: 0},
  },
  {
    id: 1210,
    name: 'Yuki Tanaka',
    position: 'Navigator',
    company: 'Maritime Archive',
    country: 'Japan',
    category: '',
    about: 'Yuki crossed the Pacific with a sextant, a watch and a very good friend.',
    interests: [355],
    more: {profileimage: null, profilethumbimage: null},
  },
  {
    id: 1211,
    name: 'Elsa Lunde',
    position: 'Tidal engineer',
    company: 'Bluecrane Energy',
    country: 'Norway',
    category: 'Panel',
    about: 'Elsa put a turbine under the old bridge. The eels were asked first.',
    interests: [356],
  },
  {
    id: 1212,
    name: 'Rui Matos',
    position: 'Host',
    company: 'Harbour Makers',
    country: 'Portugal',
    category: '',
    about: 'Rui knows where everything is, and most of it is where he left it.',
    interests: [358],
  },
];

export function seedSpeakers(seed: Seed): void {
  const {db} = seed;
  for (const {id, name, category, about, featured = 100_000, more, ...columns} of speakers) {
    const [firstname = '', ...rest] = name.split(' ');
    const picture = image(`speakers/${slug(name)}`);
    db.speaker.insert({
      speakerid: id,
      eventid: HARBOUR,
      firstname,
      lastname: rest.join(' '),
      profileimage: picture,
      profilethumbimage: picture,
      categorytitle: category,
      description: about,
      featured,
      enablechat: 1,
      formsettings: {formlayout: 'singlepage', profileimage_visibility: 'optional'},
      ...columns,
      ...more,
      createdon: seed.at(-30, '09:00'),
    });
  }
}
