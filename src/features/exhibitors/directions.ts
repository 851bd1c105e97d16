/*
 * Shares a place as a web link or opens it in a map app. Android gets a geo link, which leaves the
 * choice of app to the system. Other phones get the map link directly, unless the second app can
 * be opened too; then the user chooses first.
 */
import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {showAlert} from '@/core/ui/showAlert';
import {buildValue} from '@/platform/buildConfig';
import {canOpenAddress} from '@/platform/openAddress';
import {shareText} from '@/platform/share';

export type Place = {title: string; latitude: number; longitude: number; address: string};

const mapsHost = () => buildValue('MAPS_HOST') ?? 'maps.google.com';

export function shareDirections({title, latitude, longitude}: Place): void {
  const link = `https://${mapsHost()}/?daddr=${latitude},${longitude}`;
  void shareText(Common.parseCurrentLanguageContent(title), link);
}

/** Hands a place over to an app that leads the way there. */
export async function actionOpenMap({latitude, longitude, address}: Place): Promise<void> {
  // The promise is dropped on purpose, so actionOpenMap doesn't wait until the other app has
  // opened.
  const open = (link: string) => void NavigationUtil.openURL(link);
  const point = `${latitude},${longitude}`;
  // Commas and spaces of an address would otherwise run into the link's own syntax: "Bridge road
  // 12, Lisbon" becomes "Bridge%20road%2012%2C%20Lisbon".
  const text = encodeURIComponent(address);
  const query = `${point}?q=${text}`;
  if (APP_CONFIGS.isAndroid) return open(`geo:${query}`);
  if (!(await canOpenAddress('comgooglemapsurl://'))) return open(`map://${query}`);

  const {kChooseMap, kAppleMap, kGoogleMap, kCancel} = LanguageText.dynamic;
  const links = {
    primary: `map://${query}`,
    secondary: `comgooglemapsurl://${mapsHost()}/?q=@${point}&f=d&daddr=${text}`,
    ternary: undefined,
  };
  // Cancel has no link, so that button opens nothing.
  const onPress = (button: keyof typeof links) => {
    const link = links[button];
    if (link) open(link);
  };
  const buttons = {primary: kAppleMap, secondary: kGoogleMap, ternary: kCancel};
  return showAlert({title: kChooseMap, ...buttons, showAsSheet: true, onPress}, true);
}
