/*
 * Draws a contact row that opens its value on a touch and copies it with a second button. The
 * component makes one text from kind and value, which it both shows and copies, while
 * contactAddress works out separately, from the raw value, what can be opened. When that yields
 * nothing, a touch on the row copies too, so no touch is without effect. The list of kinds feeds
 * the type, the guard for unchecked names and the choice of picture.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {APP_ATTRIBUTED_REGEX} from '@/core/constants/regexs';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {copyWithNotice} from '@/core/ui/copyWithNotice';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SectionCard} from './SectionCard';

/** The pictures of the contact kinds; a kind is a field's name in the profile's form. */
const icons = {...images.exhibitoricon, sponsoremail: images.exhibitoricon.email};

/**
 * ContactKind and isContactKind both derive from this list. Social looks up icons by the same
 * names, so a new kind needs a picture there as well.
 */
const kinds = [
  'email',
  'sponsoremail',
  'phonenumber',
  'contactperson',
  'address',
  'weblink',
  'facebook',
  'twitter',
  'linkedin',
  'instagram',
  'whatsapp',
] as const;
export type ContactKind = (typeof kinds)[number];

/**
 * The list is widened to strings because includes would otherwise accept only the known literals.
 * The match is exact, so "Email" is no contact kind.
 */
export const isContactKind = (name: string): name is ContactKind => (kinds as readonly string[]).includes(name);

/** Numbers are grouped differently in each country, and a part of one would call somebody else. */
const PHONE_NUMBER = /^\s*\+?(?:[\s().\/-]*\d){5,}\s*$/;

/** What a touch of the row opens; nothing for a text without a link in it. */
export function contactAddress(kind: ContactKind, value: string): string | undefined {
  // The pattern has to fit the whole value. "Office: +1 202 555 0161" fails it because of the
  // word, and goes on to the search for links below, which picks the number out.
  if (kind === 'phonenumber' && PHONE_NUMBER.test(value)) return Common.phoneAddress(value);
  // Only digits go into the link: "+1 (202) 555-0161" becomes 12025550161.
  if (kind === 'whatsapp') return Common.getSocialMediaLinkForHandle(kind, value.replace(/\D/g, ''));
  // matchAll works on a copy of the expression, so the shared one keeps its lastIndex between
  // calls. Only the first match counts.
  const [match] = value.matchAll(APP_ATTRIBUTED_REGEX);
  if (!match) return undefined;
  // The positions depend on the order of the groups in APP_ATTRIBUTED_REGEX: the whole match and
  // two groups are skipped, then come email, phone and address. A group added before them would
  // shift all three.
  const [, , , email, phone, address] = match;
  if (email) return `mailto:${email}`;
  return phone ? Common.phoneAddress(phone) : address;
}

/** A way to reach a company or a person. */
export function Social({id, label, value}: {id: ContactKind; label: string; value: string}) {
  const link = Common.getSocialMediaLinkForHandle(id, value);
  const copy = () => void copyWithNotice(link);
  const open = () => {
    const address = contactAddress(id, value);
    if (address) void NavigationUtil.openURL(address);
    else copy();
  };
  return (
    <SectionCard style={styles.card}>
      <CustomButton disableEffect onPress={open} style={[CommonStyles.row, CommonStyles.flexOne, styles.row]}>
        <AppImage source={icons[id]} isAsset style={styles.icon} />
        <View style={CommonStyles.flexOne}>
          <SKTextLabel text={label} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
          <SKTextDetector text={link} fontSize={SKFontSize.size12} color={SKColors.grey400} dataDetectorType="all" />
        </View>
      </CustomButton>
      <SKButton
        type="text"
        icon={SKIconType.copy}
        accessibilityLabel={LanguageText.dynamic.kCopyText}
        onPress={copy}
        style={CommonStyles.paddingHorizontal16}
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', padding: 0, marginTop: SKMargin.m8},
  row: {gap: SKMargin.m12, padding: SKMargin.m12, paddingEnd: 0},
  icon: ImageWidthHeight(32, 32),
});
