/*
 * Shows one country answer as a titled card. The flag is looked up from the very text that is
 * displayed, so no country code is needed.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {getFlagFromCountryName} from '@/ui/countries/countryList';
import {SectionCard} from './SectionCard';

/** A country with its flag, if it has one. */
export function Country({label, value}: {label: string; value: string}) {
  const flag = getFlagFromCountryName(value);
  // Screen readers skip the flag, as the name beside it already says it. Without a flag the name
  // takes the whole row.
  return (
    <SectionCard title={label} style={[CommonStyles.row, styles.row]}>
      {flag ? <SKTextLabel text={flag} fontSize={SKFontSize.size24} aria-hidden /> : null}
      <SKTextLabel text={value} shouldParse fontSize={SKFontSize.size14} style={CommonStyles.flexOne} />
    </SectionCard>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m12}});
