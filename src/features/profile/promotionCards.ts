/*
 * Lays out square promotion cards as plain data: nothing is drawn here, and a template says which
 * pictures form the background and where texts, logo and pic go. Places are percentages and font
 * sizes are fractions of the card's side, so the same numbers serve cards of different sizes.
 * Three tables share one record type, narrowed to the element and picture names that each sort of
 * card may use. Attendee and exhibitor templates stand in lists, session templates under numbers.
 * The type makes every box optional, so code that reads a template has to allow for a missing one.
 */
import {type images} from '@/core/theme/images';

/**
 * The compiler takes '33.5%' but neither '33.5' nor the number 33.5. It does not check the range,
 * so '120%' would pass as well.
 */
type Share = `${number}%`;

/** Where an element of a card stands, in parts of the card's side. */
type CardBox = Partial<Record<'left' | 'top' | 'right' | 'bottom' | 'width' | 'height', Share>> & {
  /**
   * The union has no 'left'; boxes that want it leave the field out. A centred text is centred
   * between the edges of its own box and not on the card, so the centred boxes below have equal
   * sides: 5% left and right puts the middle at 5 + 90 / 2 = 50%.
   */
  textAlign?: 'center' | 'right';
  /**
   * A plain number, neither a Share nor a fraction like scale, so it is not given in parts of the
   * card's side. In the tables below it is set to 1 or 2, on some logo and pic boxes of attendee
   * cards.
   */
  borderWidth?: number;
  /** Font size of a text, in parts of the card's side. */
  scale?: number;
  /** Other texts are white. */
  black?: boolean;
  /**
   * Bold letters run wider, so a long text can wrap sooner between the same edges; check the box
   * below it when switching this on. It is set for one attendee date and for the booth in six of
   * the eight exhibitor cards.
   */
  bold?: boolean;
};

/** A ready-made square card. Elements without a box are left out. */
export type PromotionCardTemplateRecord<Element extends string = string, Picture extends string = string> = {
  /** The background, from the lowest picture to the topmost. */
  image: Picture[];
  /** Place of the picture that takes the event's colour: the lowest, unless it says otherwise. */
  tint?: number;
  /** Draws the user's picture large. */
  bigImage?: boolean;
  /** Names date and time before they are given. */
  showDateLabel?: boolean;
  /**
   * Set by exhibitor templates alone. Two of them, 'pe5' and 'pe6', add an iconScale of 0.06,
   * which is more than the 0.04 and 0.045 of their date and location texts.
   */
  showIcon?: boolean;
  /** Size of its icons beside the font size. */
  iconScale?: number;
  /**
   * Separate from showIcon, so a template can ask for icons and still leave this one out: 'pe6'
   * sets showIcon alone, 'pe1' sets both.
   */
  showBoothIcon?: boolean;
} & {[Name in Element]?: CardBox};

/**
 * These names are the keys of the boxes, so a new element has to be added here before a template
 * can place it. The compiler rejects a name that is not listed, but says nothing when a template
 * lacks a listed one. All four templates below place all eight.
 */
type AttendeeElement = 'attending' | 'logo' | 'title' | 'date' | 'location' | 'pic' | 'name' | 'company';
/**
 * Taken from the keys of the image table, so a picture has to be there before a template can name
 * it. Templates hold the key and not the image itself, which has to be looked up in the same
 * table.
 */
type AttendeePicture = keyof typeof images.promotions.attendee;

/**
 * Left and right together fix a width: the first title has 100 - 15 - 15 = 70% of the side, and on
 * a card with a side of 300 its scale of 0.07 means a font size of 21. The pic boxes have no width
 * or height, so their size has to come from the code that draws them. In the last card name and
 * company hang on bottom, so longer texts grow upwards, and the logo ends at 8 + 20 = 28%, just
 * short of their left edge at 30%.
 */
export const attendeeCardTemplates: PromotionCardTemplateRecord<AttendeeElement, AttendeePicture>[] = [
  {
    image: ['pa1', 'pa1a'],
    attending: {left: '15%', top: '19%', right: '15%', scale: 0.04, black: true},
    logo: {left: '18%', top: '66%', width: '18%', height: '18%', borderWidth: 2},
    title: {left: '15%', top: '23%', right: '15%', scale: 0.07, black: true},
    date: {left: '15%', top: '42%', right: '35%', scale: 0.03, black: true, bold: true},
    location: {left: '15%', top: '47%', right: '45%', scale: 0.03, black: true},
    pic: {left: '60%', top: '47%'},
    name: {left: '38%', top: '78%', right: '10%', textAlign: 'right', scale: 0.05},
    company: {left: '38%', top: '85%', right: '10%', textAlign: 'right', scale: 0.03},
  },
  {
    image: ['pa2', 'pa2a', 'pa2b'],
    attending: {left: '5%', top: '8%', right: '5%', textAlign: 'center', scale: 0.04},
    logo: {left: '44%', top: '20%', width: '12%', height: '12%'},
    title: {left: '5%', top: '34%', right: '5%', textAlign: 'center', scale: 0.06},
    date: {left: '5%', top: '51%', right: '55%', scale: 0.035},
    location: {left: '55%', top: '52%', right: '5%', height: '12%', scale: 0.035},
    pic: {left: '10%', top: '65%', borderWidth: 2},
    name: {left: '45%', top: '70%', right: '5%', scale: 0.055},
    company: {left: '45%', top: '77%', right: '5%', scale: 0.035},
  },
  {
    image: ['pa3', 'pa3a'],
    bigImage: true,
    attending: {left: '5%', top: '7%', scale: 0.04},
    logo: {left: '5%', top: '15%', width: '15%', height: '15%'},
    title: {left: '23%', top: '15%', right: '5%', scale: 0.05},
    date: {left: '23%', top: '27%', right: '5%', scale: 0.03},
    location: {left: '23%', top: '31%', right: '5%', scale: 0.03},
    pic: {left: '33.5%', top: '41.5%'},
    name: {left: '5%', top: '80%', right: '5%', textAlign: 'center', scale: 0.06, black: true},
    company: {left: '5%', top: '87%', right: '5%', textAlign: 'center', scale: 0.03, black: true},
  },
  {
    image: ['pa4', 'pa4a'],
    bigImage: true,
    attending: {left: '5%', top: '8%', right: '5%', textAlign: 'center', scale: 0.03},
    title: {left: '5%', top: '13%', right: '5%', textAlign: 'center', scale: 0.05},
    date: {left: '5%', top: '25%', right: '5%', textAlign: 'center', scale: 0.03},
    location: {left: '5%', top: '30%', right: '5%', textAlign: 'center', scale: 0.03},
    logo: {left: '8%', bottom: '8%', width: '20%', height: '20%', borderWidth: 2},
    pic: {left: '35%', top: '40%', borderWidth: 1},
    name: {left: '30%', right: '5%', bottom: '15%', textAlign: 'right', scale: 0.06, black: true},
    company: {left: '30%', right: '5%', bottom: '5%', textAlign: 'right', scale: 0.03, black: true},
  },
];

/**
 * Date and time are two elements, so they can be placed apart. In template 4 they share a row: the
 * date runs from 5% to 45% and the time starts at 50%. In template 5 they are stacked, at 8% and
 * 4% from the bottom. There the name also ends 30% above the bottom, which is 70% from the top,
 * exactly where the company starts, so those two should be moved together.
 */
type SessionElement = 'pic' | 'logo' | 'title' | 'name' | 'company' | 'date' | 'time';
/**
 * Bound to the session pictures, so a key that exists only for attendee or exhibitor cards is
 * rejected. That the numbers of the templates match the digits in their picture keys is not
 * enforced by the type.
 */
type SessionPicture = keyof typeof images.promotions.session;

/** By the number under which the organisers can give a background of their own. */
export const sessionCardTemplates: Record<number, PromotionCardTemplateRecord<SessionElement, SessionPicture>> = {
  4: {
    image: ['ps4'],
    showDateLabel: true,
    pic: {left: '58%', width: '42%', height: '66%'},
    logo: {left: '5%', top: '8%', width: '12%', height: '12%'},
    title: {left: '5%', top: '25%', right: '45%', scale: 0.05},
    name: {left: '5%', top: '58%', right: '45%', scale: 0.043},
    company: {left: '5%', top: '64%', right: '45%', scale: 0.04},
    date: {left: '5%', bottom: '9%', width: '40%', scale: 0.035},
    time: {left: '50%', bottom: '9%', width: '40%', scale: 0.035},
  },
  5: {
    image: ['ps5', 'ps5a'],
    tint: 1,
    showDateLabel: true,
    pic: {left: '1%', top: '52%', width: '42%', height: '41%'},
    logo: {left: '75%', top: '8%', width: '15%', height: '15%'},
    title: {left: '6%', top: '8%', right: '30%', height: '30%', textAlign: 'right', scale: 0.05},
    name: {left: '50%', right: '6%', bottom: '30%', scale: 0.055, black: true},
    company: {left: '50%', top: '70%', right: '6%', scale: 0.04, black: true},
    date: {left: '50%', right: '6%', bottom: '8%', scale: 0.035, black: true},
    time: {left: '50%', right: '6%', bottom: '4%', scale: 0.035, black: true},
  },
};

/**
 * The slogan is split into three elements so that each part can have its own size; exhibiting has
 * the largest scale in each template. Five of the eight templates have no come_visit_us, while the
 * other nine elements are placed by all of them.
 */
type ExhibitorElement =
  'pic' | 'logo' | 'title' | 'come_visit_us' | 'we_are' | 'exhibiting' | 'name' | 'date' | 'location' | 'booth';
/**
 * Only names are derived here, no images. Removing a picture from the image table therefore shows
 * up as a compile error in the list below and not as a gap on a finished card.
 */
type ExhibitorPicture = keyof typeof images.promotions.exhibitor;

/**
 * Boxes do not know of each other, so neighbours have to be moved together. In the first card the
 * pic ends at 5 + 12 = 17% and the name starts at 20%; in 'pe3' the pic is 15% wide and ends at
 * 20%, so the name starts at 22%. In 'pe7' the pic stands above the name, ending at 65 + 12 = 77%
 * with the name at 80%. In the last five cards date and location share a row: a right of 55% ends
 * the date at 45%, and the location starts at 55%.
 */
export const exhibitorCardTemplates: PromotionCardTemplateRecord<ExhibitorElement, ExhibitorPicture>[] = [
  {
    image: ['pe1'],
    showIcon: true,
    showBoothIcon: true,
    pic: {left: '5%', top: '65%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '10%', height: '10%'},
    title: {left: '18%', top: '5%', right: '5%', scale: 0.063},
    come_visit_us: {left: '5%', top: '33%', right: '45%', scale: 0.045, black: true},
    we_are: {left: '5%', top: '40%', right: '45%', scale: 0.07, black: true},
    exhibiting: {left: '5%', top: '48%', right: '5%', scale: 0.12, black: true},
    name: {left: '20%', top: '65%', right: '5%', scale: 0.06, black: true},
    date: {left: '5%', right: '45%', bottom: '16%', scale: 0.035, black: true},
    location: {left: '5%', right: '30%', bottom: '7%', scale: 0.035, black: true},
    booth: {left: '5%', right: '5%', bottom: '2%', scale: 0.04, black: true},
  },
  {
    image: ['pe2'],
    pic: {left: '5%', top: '80%', width: '12%', height: '12%'},
    logo: {left: '45%', top: '35%', width: '10%', height: '10%'},
    title: {left: '5%', top: '50%', right: '5%', textAlign: 'center', scale: 0.06},
    come_visit_us: {left: '5%', top: '6%', right: '5%', textAlign: 'center', scale: 0.04},
    we_are: {left: '5%', top: '12%', right: '5%', textAlign: 'center', scale: 0.06},
    exhibiting: {left: '5%', top: '20%', right: '5%', textAlign: 'center', scale: 0.1},
    name: {left: '20%', right: '5%', bottom: '15%', scale: 0.043, black: true},
    date: {left: '20%', right: '5%', bottom: '10%', scale: 0.035, black: true},
    location: {left: '20%', right: '5%', bottom: '5%', scale: 0.035, black: true},
    booth: {left: '5%', top: '62%', right: '5%', textAlign: 'center', scale: 0.05, black: true, bold: true},
  },
  {
    image: ['pe3', 'pe3a'],
    pic: {left: '5%', top: '70%', width: '15%', height: '15%'},
    logo: {left: '5%', top: '3%', width: '12%', height: '12%'},
    title: {left: '20%', top: '3%', right: '5%', scale: 0.05, black: true},
    we_are: {left: '5%', top: '30%', right: '5%', scale: 0.08},
    exhibiting: {left: '5%', top: '42%', right: '5%', scale: 0.13, black: true},
    name: {left: '22%', right: '5%', bottom: '24%', scale: 0.05, black: true},
    date: {left: '22%', right: '5%', bottom: '18%', scale: 0.04, black: true},
    location: {left: '22%', right: '5%', bottom: '13%', scale: 0.04, black: true},
    booth: {left: '22%', right: '5%', bottom: '6%', scale: 0.04, black: true, bold: true},
  },
  {
    image: ['pe5'],
    tint: 1,
    showIcon: true,
    iconScale: 0.06,
    pic: {left: '5%', top: '80%', width: '12%', height: '12%'},
    logo: {left: '20%', top: '5%', width: '12%', height: '12%'},
    title: {left: '35%', top: '5%', right: '5%', scale: 0.05, black: true},
    come_visit_us: {left: '5%', top: '25%', right: '5%', textAlign: 'center', scale: 0.05, black: true},
    we_are: {left: '5%', top: '33%', right: '5%', textAlign: 'center', scale: 0.09, black: true},
    exhibiting: {left: '5%', top: '44%', right: '5%', textAlign: 'center', scale: 0.1, black: true},
    name: {left: '20%', top: '80%', right: '5%', scale: 0.055, black: true},
    date: {left: '10%', top: '60%', right: '55%', scale: 0.04, black: true},
    location: {left: '55%', top: '60%', right: '5%', scale: 0.04, black: true},
    booth: {left: '20%', top: '90%', right: '5%', scale: 0.04, black: true, bold: true},
  },
  {
    image: ['pe6'],
    showIcon: true,
    iconScale: 0.06,
    pic: {left: '5%', top: '70%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '22%', top: '5%', right: '5%', scale: 0.06, black: true},
    we_are: {left: '5%', top: '30%', right: '5%', textAlign: 'center', scale: 0.06, black: true},
    exhibiting: {left: '5%', top: '40%', right: '5%', textAlign: 'center', scale: 0.12, black: true},
    name: {left: '20%', top: '70%', right: '5%', scale: 0.06, black: true},
    date: {left: '5%', top: '82%', right: '55%', height: '15%', scale: 0.045},
    location: {left: '55%', top: '82%', right: '5%', height: '15%', scale: 0.045},
    booth: {left: '5%', top: '55%', right: '5%', textAlign: 'center', scale: 0.05, black: true},
  },
  {
    image: ['pe7'],
    showIcon: true,
    pic: {left: '45%', top: '65%', width: '12%', height: '12%'},
    logo: {left: '20%', top: '5%', width: '12%', height: '12%'},
    title: {left: '35%', top: '5%', scale: 0.05, black: true},
    we_are: {left: '5%', top: '25%', right: '5%', textAlign: 'center', scale: 0.07, black: true},
    exhibiting: {left: '5%', top: '32%', right: '5%', textAlign: 'center', scale: 0.13, black: true},
    name: {left: '5%', top: '80%', right: '5%', textAlign: 'center', scale: 0.043},
    date: {left: '5%', top: '87%', right: '55%', scale: 0.035},
    location: {left: '55%', top: '87%', right: '5%', scale: 0.035},
    booth: {left: '5%', top: '50%', right: '5%', textAlign: 'center', scale: 0.04, bold: true},
  },
  {
    image: ['pe8', 'pe8a'],
    showIcon: true,
    pic: {left: '5%', top: '70%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '20%', top: '5%', right: '1%', scale: 0.05},
    we_are: {left: '5%', top: '30%', right: '5%', scale: 0.07},
    exhibiting: {left: '5%', top: '40%', right: '5%', scale: 0.1},
    name: {left: '20%', top: '70%', right: '5%', scale: 0.043},
    date: {left: '5%', top: '85%', right: '55%', scale: 0.035},
    location: {left: '55%', top: '85%', right: '5%', scale: 0.035},
    booth: {left: '5%', top: '52%', right: '45%', scale: 0.04, bold: true},
  },
  {
    image: ['pe9'],
    showIcon: true,
    pic: {left: '5%', top: '85%', width: '12%', height: '12%'},
    logo: {left: '5%', top: '5%', width: '12%', height: '12%'},
    title: {left: '20%', top: '5%', right: '5%', scale: 0.06, black: true},
    we_are: {left: '5%', top: '32%', right: '5%', scale: 0.08},
    exhibiting: {left: '5%', top: '40%', right: '5%', scale: 0.12},
    name: {left: '20%', top: '85%', right: '5%', scale: 0.043},
    date: {left: '5%', top: '60%', right: '55%', scale: 0.035, black: true},
    location: {left: '55%', top: '60%', right: '5%', scale: 0.035, black: true},
    booth: {left: '5%', top: '70%', right: '45%', scale: 0.05, black: true, bold: true},
  },
];
