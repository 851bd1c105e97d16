import {type images} from '@/core/theme/images';

type Share = `${number}%`;

/** Where an element of a card stands, in parts of the card's side. */
export type CardBox = Partial<Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', Share>> & {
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
