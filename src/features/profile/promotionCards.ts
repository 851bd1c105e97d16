import {type images} from '@/core/theme/images';

type Share = `${number}%`;

/** Where an element of a card stands, in parts of the card's side. */
type CardBox = Partial<Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', Share>> & {
  textAlign?: 'center' | 'right';
  borderWidth?: number;
};

/** A ready-made square card. Elements without a box are left out. */
export type PromotionCardTemplateRecord<Element extends string = string, Picture extends string = string> = {
  /** The background, from the lowest picture to the topmost. */
  image: Picture[];
  /** Which of these pictures take the event's colour. */
  tint: number[];
  /** Font sizes as parts of the card's side. */
  scale: Partial<Record<Element | 'icon', number>>;
  /** These texts are black, the others white. */
  color?: Partial<Record<Element, boolean>>;
  bold?: Partial<Record<Element, boolean>>;
  /** Draws the user's picture large. */
  bigImage?: boolean;
  /** Names date and time before they are given. */
  showDateLabel?: boolean;
  showIcon?: boolean;
  showBoothIcon?: boolean;
} & {[Name in Element]?: CardBox};

type AttendeeElement = 'attending' | 'logo' | 'title' | 'date' | 'location' | 'pic' | 'name' | 'company';
type AttendeePicture = keyof typeof images.promotions.attendee;

export const attendeeCardTemplates: PromotionCardTemplateRecord<AttendeeElement, AttendeePicture>[] = [
  {
    image: ['pa1', 'pa1a'],
    tint: [0],
    attending: {left: '15%', top: '19%', right: '15%'},
    logo: {left: '18%', top: '66%', width: '18%', height: '18%', borderWidth: 2},
    title: {left: '15%', top: '23%', right: '15%'},
    date: {left: '15%', top: '42%', right: '35%'},
    location: {left: '15%', top: '47%', right: '45%'},
    pic: {left: '60%', top: '47%'},
    name: {left: '38%', top: '78%', right: '10%', textAlign: 'right'},
    company: {left: '38%', top: '85%', right: '10%', textAlign: 'right'},
    scale: {attending: 0.04, title: 0.07, date: 0.03, location: 0.03, name: 0.05, company: 0.03},
    color: {attending: true, title: true, date: true, location: true},
    bold: {date: true},
  },
  {
    image: ['pa2', 'pa2a', 'pa2b'],
    tint: [0],
    attending: {left: '5%', top: '8%', right: '5%', textAlign: 'center'},
    logo: {left: '44%', top: '20%', width: '12%', height: '12%'},
    title: {left: '5%', top: '34%', right: '5%', textAlign: 'center'},
    date: {left: '5%', top: '51%', right: '55%'},
    location: {left: '55%', top: '52%', right: '5%', height: '12%'},
    pic: {left: '10%', top: '65%', borderWidth: 2},
    name: {left: '45%', top: '70%', right: '5%'},
    company: {left: '45%', top: '77%', right: '5%'},
    scale: {attending: 0.04, title: 0.06, date: 0.035, location: 0.035, name: 0.055, company: 0.035},
  },
  {
    image: ['pa3', 'pa3a'],
    tint: [0],
    bigImage: true,
    attending: {left: '5%', top: '7%'},
    logo: {left: '5%', top: '15%', width: '15%', height: '15%'},
    title: {left: '23%', top: '15%', right: '5%'},
    date: {left: '23%', top: '27%', right: '5%'},
    location: {left: '23%', top: '31%', right: '5%'},
    pic: {left: '33.5%', top: '41.5%'},
    name: {left: '5%', top: '80%', right: '5%', textAlign: 'center'},
    company: {left: '5%', top: '87%', right: '5%', textAlign: 'center'},
    scale: {attending: 0.04, title: 0.05, date: 0.03, location: 0.03, name: 0.06, company: 0.03},
    color: {name: true, company: true},
  },
  {
    image: ['pa4', 'pa4a'],
    tint: [0],
    bigImage: true,
    attending: {left: '5%', top: '8%', right: '5%', textAlign: 'center'},
    title: {left: '5%', top: '13%', right: '5%', textAlign: 'center'},
    date: {left: '5%', top: '25%', right: '5%', textAlign: 'center'},
    location: {left: '5%', top: '30%', right: '5%', textAlign: 'center'},
    logo: {left: '8%', bottom: '8%', width: '20%', height: '20%', borderWidth: 2},
    pic: {left: '35%', top: '40%', borderWidth: 1},
    name: {left: '30%', right: '5%', bottom: '15%', textAlign: 'right'},
    company: {left: '30%', right: '5%', bottom: '5%', textAlign: 'right'},
    scale: {attending: 0.03, title: 0.05, date: 0.03, location: 0.03, name: 0.06, company: 0.03},
    color: {name: true, company: true},
  },
];

type SessionElement = 'pic' | 'logo' | 'title' | 'name' | 'company' | 'date' | 'time';
type SessionPicture = keyof typeof images.promotions.session;

/** By the number under which the organisers can give a background of their own. */
export const sessionCardTemplates: Record<number, PromotionCardTemplateRecord<SessionElement, SessionPicture>> = {
  4: {
    image: ['ps4'],
    tint: [0],
    showDateLabel: true,
    pic: {left: '58%', width: '42%', height: '66%'},
    logo: {left: '5%', top: '8%', width: '12%', height: '12%'},
    title: {left: '5%', top: '25%', right: '45%'},
    name: {left: '5%', top: '58%', right: '45%'},
    company: {left: '5%', top: '64%', right: '45%'},
    date: {left: '5%', bottom: '9%', width: '40%'},
    time: {left: '50%', bottom: '9%', width: '40%'},
    scale: {title: 0.05, name: 0.043, company: 0.04, date: 0.035, time: 0.035},
  },
  5: {
    image: ['ps5', 'ps5a'],
    tint: [1],
    showDateLabel: true,
    pic: {left: '1%', top: '52%', width: '42%', height: '41%'},
    logo: {left: '75%', top: '8%', width: '15%', height: '15%'},
    title: {left: '6%', top: '8%', right: '30%', height: '30%', textAlign: 'right'},
    name: {left: '50%', right: '6%', bottom: '30%'},
    company: {left: '50%', top: '70%', right: '6%'},
    date: {left: '50%', right: '6%', bottom: '8%'},
    time: {left: '50%', right: '6%', bottom: '4%'},
    scale: {title: 0.05, name: 0.055, company: 0.04, date: 0.035, time: 0.035},
    color: {name: true, company: true, date: true, time: true},
  },
};

type ExhibitorElement =
  'pic' | 'logo' | 'title' | 'come_visit_us' | 'we_are' | 'exhibiting' | 'name' | 'date' | 'location' | 'booth';
type ExhibitorPicture = keyof typeof images.promotions.exhibitor;

export const exhibitorCardTemplates: PromotionCardTemplateRecord<ExhibitorElement, ExhibitorPicture>[] = [
  {
    image: ['pe1'],
    tint: [0],
    showIcon: true,
    showBoothIcon: true,
    pic: {left: '5%', top: '65%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '10%', height: '10%'},
    title: {left: '18%', top: '5%', right: '5%'},
    come_visit_us: {left: '5%', top: '33%', right: '45%'},
    we_are: {left: '5%', top: '40%', right: '45%'},
    exhibiting: {left: '5%', top: '48%', right: '5%'},
    name: {left: '20%', top: '65%', right: '5%'},
    date: {left: '5%', right: '45%', bottom: '16%'},
    location: {left: '5%', right: '30%', bottom: '7%'},
    booth: {left: '5%', right: '5%', bottom: '2%'},
    scale: {
      title: 0.063,
      come_visit_us: 0.045,
      we_are: 0.07,
      exhibiting: 0.12,
      name: 0.06,
      date: 0.035,
      location: 0.035,
      booth: 0.04,
    },
    color: {come_visit_us: true, we_are: true, exhibiting: true, name: true, date: true, location: true, booth: true},
  },
  {
    image: ['pe2'],
    tint: [0],
    bold: {booth: true},
    pic: {left: '5%', top: '80%', width: '12%', height: '12%'},
    logo: {left: '45%', top: '35%', width: '10%', height: '10%'},
    title: {left: '5%', top: '50%', right: '5%', textAlign: 'center'},
    come_visit_us: {left: '5%', top: '6%', right: '5%', textAlign: 'center'},
    we_are: {left: '5%', top: '12%', right: '5%', textAlign: 'center'},
    exhibiting: {left: '5%', top: '20%', right: '5%', textAlign: 'center'},
    name: {left: '20%', right: '5%', bottom: '15%'},
    date: {left: '20%', right: '5%', bottom: '10%'},
    location: {left: '20%', right: '5%', bottom: '5%'},
    booth: {left: '5%', top: '62%', right: '5%', textAlign: 'center'},
    scale: {
      title: 0.06,
      come_visit_us: 0.04,
      we_are: 0.06,
      exhibiting: 0.1,
      name: 0.043,
      date: 0.035,
      location: 0.035,
      booth: 0.05,
    },
    color: {name: true, date: true, location: true, booth: true},
  },
  {
    image: ['pe3', 'pe3a'],
    tint: [0],
    bold: {booth: true},
    pic: {left: '5%', top: '70%', width: '15%', height: '15%'},
    logo: {left: '5%', top: '3%', width: '12%', height: '12%'},
    title: {left: '20%', top: '3%', right: '5%'},
    we_are: {left: '5%', top: '30%', right: '5%'},
    exhibiting: {left: '5%', top: '42%', right: '5%'},
    name: {left: '22%', right: '5%', bottom: '24%'},
    date: {left: '22%', right: '5%', bottom: '18%'},
    location: {left: '22%', right: '5%', bottom: '13%'},
    booth: {left: '22%', right: '5%', bottom: '6%'},
    scale: {title: 0.05, we_are: 0.08, exhibiting: 0.13, name: 0.05, date: 0.04, location: 0.04, booth: 0.04},
    color: {title: true, exhibiting: true, name: true, date: true, location: true, booth: true},
  },
  {
    image: ['pe5'],
    tint: [1],
    showIcon: true,
    bold: {booth: true},
    pic: {left: '5%', top: '80%', width: '12%', height: '12%'},
    logo: {left: '20%', top: '5%', width: '12%', height: '12%'},
    title: {left: '35%', top: '5%', right: '5%'},
    come_visit_us: {left: '5%', top: '25%', right: '5%', textAlign: 'center'},
    we_are: {left: '5%', top: '33%', right: '5%', textAlign: 'center'},
    exhibiting: {left: '5%', top: '44%', right: '5%', textAlign: 'center'},
    name: {left: '20%', top: '80%', right: '5%'},
    date: {left: '10%', top: '60%', right: '55%'},
    location: {left: '55%', top: '60%', right: '5%'},
    booth: {left: '20%', top: '90%', right: '5%'},
    scale: {
      title: 0.05,
      come_visit_us: 0.05,
      we_are: 0.09,
      exhibiting: 0.1,
      name: 0.055,
      date: 0.04,
      location: 0.04,
      booth: 0.04,
      icon: 0.06,
    },
    color: {
      title: true,
      come_visit_us: true,
      we_are: true,
      exhibiting: true,
      name: true,
      date: true,
      location: true,
      booth: true,
    },
  },
  {
    image: ['pe6'],
    tint: [0],
    showIcon: true,
    pic: {left: '5%', top: '70%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '22%', top: '5%', right: '5%'},
    we_are: {left: '5%', top: '30%', right: '5%', textAlign: 'center'},
    exhibiting: {left: '5%', top: '40%', right: '5%', textAlign: 'center'},
    name: {left: '20%', top: '70%', right: '5%'},
    date: {left: '5%', top: '82%', right: '55%', height: '15%'},
    location: {left: '55%', top: '82%', right: '5%', height: '15%'},
    booth: {left: '5%', top: '55%', right: '5%', textAlign: 'center'},
    scale: {
      title: 0.06,
      we_are: 0.06,
      exhibiting: 0.12,
      name: 0.06,
      date: 0.045,
      location: 0.045,
      booth: 0.05,
      icon: 0.06,
    },
    color: {title: true, we_are: true, exhibiting: true, name: true, booth: true},
  },
  {
    image: ['pe7'],
    tint: [0],
    showIcon: true,
    bold: {booth: true},
    pic: {left: '45%', top: '65%', width: '12%', height: '12%'},
    logo: {left: '20%', top: '5%', width: '12%', height: '12%'},
    title: {left: '35%', top: '5%'},
    we_are: {left: '5%', top: '25%', right: '5%', textAlign: 'center'},
    exhibiting: {left: '5%', top: '32%', right: '5%', textAlign: 'center'},
    name: {left: '5%', top: '80%', right: '5%', textAlign: 'center'},
    date: {left: '5%', top: '87%', right: '55%'},
    location: {left: '55%', top: '87%', right: '5%'},
    booth: {left: '5%', top: '50%', right: '5%', textAlign: 'center'},
    scale: {title: 0.05, we_are: 0.07, exhibiting: 0.13, name: 0.043, date: 0.035, location: 0.035, booth: 0.04},
    color: {title: true, we_are: true, exhibiting: true},
  },
  {
    image: ['pe8', 'pe8a'],
    tint: [0],
    showIcon: true,
    bold: {booth: true},
    pic: {left: '5%', top: '70%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '20%', top: '5%', right: '1%'},
    we_are: {left: '5%', top: '30%', right: '5%'},
    exhibiting: {left: '5%', top: '40%', right: '5%'},
    name: {left: '20%', top: '70%', right: '5%'},
    date: {left: '5%', top: '85%', right: '55%'},
    location: {left: '55%', top: '85%', right: '5%'},
    booth: {left: '5%', top: '52%', right: '45%'},
    scale: {title: 0.05, we_are: 0.07, exhibiting: 0.1, name: 0.043, date: 0.035, location: 0.035, booth: 0.04},
  },
  {
    image: ['pe9'],
    tint: [0],
    showIcon: true,
    bold: {booth: true},
    pic: {left: '5%', top: '85%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '20%', top: '5%', right: '5%'},
    we_are: {left: '5%', top: '32%', right: '5%'},
    exhibiting: {left: '5%', top: '40%', right: '5%'},
    name: {left: '20%', top: '85%', right: '5%'},
    date: {left: '5%', top: '60%', right: '55%'},
    location: {left: '55%', top: '60%', right: '5%'},
    booth: {left: '5%', top: '70%', right: '45%'},
    scale: {title: 0.06, we_are: 0.08, exhibiting: 0.12, name: 0.043, date: 0.035, location: 0.035, booth: 0.05},
    color: {title: true, date: true, location: true, booth: true},
  },
];
