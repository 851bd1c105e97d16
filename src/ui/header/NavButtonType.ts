/*
 * Lists the kinds of header buttons and looks up what each one shows and says. A single table ties
 * a kind to a glyph and a text key, and both functions read it by kind: one turns the glyph into
 * text for the icon font, the other fetches the text under the key. Some kinds share a glyph or a
 * text, as Save and Download do, so neither leads back to a kind.
 */
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';

/** The kinds of header buttons. */
export enum NavButtonType {
  /**
   * Being first, it has the value 0 and is falsy, so compare with it by name. The other values
   * follow from their place in the list: Back is 1, Cross is 2.
   */
  None,
  Back,
  Cross,
  Search,
  Settings,
  Save,
  Menu,
  Guide,
  QR,
  Calendar,
  Upload,
  AddImage,
  TickCircle,
  Trash,
  EditPencil,
  Calendar2,
  CalendarAdd,
  Reset,
  Info,
  Grid,
  List,
  Download,
  Block,
  FilterSettings,
  FilterCap,
  Share,
  More,
}

/** The glyph of each button, and the text that tells it to those who can't see it. */
const buttons: Partial<Record<NavButtonType, [glyph: SKIconType, label: TextKey]>> = {
  [NavButtonType.Back]: [SKIconType.back, 'kGoBack'],
  [NavButtonType.Cross]: [SKIconType.cross, 'kClose'],
  [NavButtonType.Search]: [SKIconType.search, 'kSearchText'],
  [NavButtonType.Settings]: [SKIconType.gear, 'kSettings'],
  [NavButtonType.Save]: [SKIconType.download, 'kDownloadText'],
  [NavButtonType.Menu]: [SKIconType.hamburger, 'kEventMenu'],
  [NavButtonType.Guide]: [SKIconType.about, 'kAbout'],
  [NavButtonType.QR]: [SKIconType.qr, 'kQRCodeText'],
  [NavButtonType.Calendar]: [SKIconType.calendarFill, 'kSchedule'],
  [NavButtonType.Upload]: [SKIconType.upload, 'KUploadText'],
  [NavButtonType.AddImage]: [SKIconType.imageAdd, 'KAddPhotosText'],
  [NavButtonType.TickCircle]: [SKIconType.tickCircle, 'kDoneText'],
  [NavButtonType.Trash]: [SKIconType.trash, 'kDeleteText'],
  [NavButtonType.EditPencil]: [SKIconType.editPencil, 'kEdit'],
  [NavButtonType.Calendar2]: [SKIconType.calendarFill, 'kSchedule'],
  [NavButtonType.CalendarAdd]: [SKIconType.calendarAdd, 'kSaveToCalendar'],
  [NavButtonType.Reset]: [SKIconType.change, 'kReset'],
  [NavButtonType.Info]: [SKIconType.info, 'kInfo'],
  [NavButtonType.Grid]: [SKIconType.grid, 'kGridText'],
  [NavButtonType.List]: [SKIconType.list2, 'kListText'],
  [NavButtonType.Download]: [SKIconType.download, 'kDownloadText'],
  [NavButtonType.Block]: [SKIconType.block, 'kBlockUser'],
  [NavButtonType.FilterSettings]: [SKIconType.filter, 'kFilter'],
  [NavButtonType.FilterCap]: [SKIconType.filterCap, 'kFilter'],
  [NavButtonType.Share]: [SKIconType.share, 'kShare'],
  [NavButtonType.More]: [SKIconType.dotsVertical, 'KMoreText'],
};

/** The icon font's text for a button; a blank for those without a glyph. */
export function getButtonText(type: NavButtonType): string {
  // Only None has no row in the table, hence the check before the glyph is read.
  const button = buttons[type];
  return button ? iconStringForText(button[0]) : ' ';
}

export function getButtonLabel(type: NavButtonType): string | undefined {
  const button = buttons[type];
  // None passes through as undefined, which leaves the button without a label of its own. The text
  // is looked up at every call, not kept from the first one.
  return button && LanguageText.dynamic[button[1]];
}
