/*
 * Shows a label and, below it, a frame with a session's sponsors followed by its exhibitors. The
 * component deals in ids alone and leaves each company to EachPowered. It returns a fragment, so
 * the parent's layout treats label and frame as two children.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {EachPowered} from './EachPowered';

type SessionPoweredByProps = {
  exhibitors?: readonly number[] | null;
  sponsors?: readonly number[] | null;
  /** Leaves every touch to what lies around it. */
  disabled?: boolean;
};

/** The companies behind a session. */
export function SessionPoweredBy({exhibitors, sponsors, disabled = false}: SessionPoweredByProps) {
  // Null, undefined and an empty list count alike. One filled list is enough to show the frame.
  if (!exhibitors?.length && !sponsors?.length) return null;
  // With pointerEvents set to 'none', neither the frame nor the companies in it can be the target
  // of a touch. A card that holds them can then be pressed there too, as SessionFacts needs. The
  // flag also goes to EachPowered.
  return (
    <>
      <SKTextLabel
        text={LanguageText.dynamic.kPoweredBy}
        fontSize={SKFontSize.size10}
        color={SKColors.grey400}
        style={CommonStyles.marginTopStandard}
      />
      <View
        pointerEvents={disabled ? 'none' : 'auto'}
        style={[
          CommonStyles.borderRadiusStandard,
          CommonStyles.borderWidth1,
          styles.frame,
          BackgroundColor(SKColors.blue50, 0.2),
          BorderColor(SKColors.grey100),
        ]}
      >
        {sponsors?.map(id => (
          <EachPowered key={`sponsor ${id}`} type="sponsor" id={id} disabled={disabled} />
        ))}
        {exhibitors?.map(id => (
          <EachPowered key={`exhibitor ${id}`} type="exhibitor" id={id} disabled={disabled} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({frame: {marginVertical: SKMargin.m8}});
