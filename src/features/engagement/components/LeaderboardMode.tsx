/*
 * Offers a floating bar with two buttons that switch the leaderboard between single people and
 * teams. The parent holds the mode; the bar marks the current one and reports a change through
 * onChange.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

type LeaderboardModeProps = {isGrouped: boolean; onChange: (isGrouped: boolean) => void};

/** Lets people or teams compete. It floats above the end of the list. */
export function LeaderboardMode({isGrouped, onChange}: LeaderboardModeProps) {
  const {kAllAttendees, kAllTeams} = LanguageText.dynamic;
  // Built during rendering because the texts depend on the current language. The grouped value
  // ties each button to the mode it stands for.
  const modes = [
    {text: kAllAttendees, icon: SKIconType.user, grouped: false},
    {text: kAllTeams, icon: SKIconType.group, grouped: true},
  ];
  return (
    <View style={[CommonStyles.flexRow, styles.bar, BackgroundColor()]}>
      {modes.map(({text, icon, grouped}) => {
        // The same colour goes to the icon and the text, so both show the selection together.
        const color = TextColor(grouped === isGrouped ? SKColors.theme : SKColors.grey700);
        // A press on the mode already in use does nothing, which spares the parent a needless
        // update.
        return (
          <SKButton
            key={text}
            type="text"
            text={text}
            icon={icon}
            fontSize={SKFontSize.size14}
            iconStyle={color}
            txtStyle={color}
            aria-selected={grouped === isGrouped}
            onPress={() => grouped !== isGrouped && onChange(grouped)}
            style={CommonStyles.flexOne}
          />
        );
      })}
    </View>
  );
}

/**
 * The absolute position takes the bar out of the layout, so it covers part of what lies beneath
 * instead of pushing it up. It is placed relative to its parent's edges.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    start: SKMargin.m32,
    end: SKMargin.m32,
    bottom: SKMargin.m20,
    borderRadius: 24,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
});
