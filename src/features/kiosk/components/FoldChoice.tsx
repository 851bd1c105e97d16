/*
 * Offers two pictures of a folded badge as radio cards and reports the chosen one as a boolean.
 * The choice is read back from `printer`, so the coloured border moves only when the parent passes
 * new settings. The printer's rotation also shapes the frames and decides whether the cards stand
 * side by side or one above the other.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type PrinterSettingsRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type FoldChoiceProps = {printer: PrinterSettingsRecord; onChoose: (fanfoldreverse: boolean) => void};

const LONG = 300;
const SHORT = 150;

/** On which edge of the label a badge with two sides is folded. */
export function FoldChoice({printer, onChoose}: FoldChoiceProps) {
  const {type, rotation, landscape, fanfoldreverse} = printer;
  // `rotation` counts for the type 'zebra' alone; other types get 90 for landscape and 0
  // otherwise. Both 90 and -90 make the label wide, while 180 would keep it upright and turn the
  // picture over.
  const degrees = type === 'zebra' ? rotation : landscape ? 90 : 0;
  const isWide = Math.abs(degrees) === 90;
  const {kTwoSidedBadgeReverse, kFoldAtBottom, kFoldAtTop} = LanguageText.dynamic;
  const cards = [
    {isReverse: true, text: kFoldAtBottom, picture: images.kiosk.badge_b},
    {isReverse: false, text: kFoldAtTop, picture: images.kiosk.badge_t},
  ];
  return (
    <View style={styles.choice}>
      <SKTextLabel text={kTwoSidedBadgeReverse} fontType="medium" accessibilityRole="header" />
      <View style={[styles.cards, isWide ? CommonStyles.alignCenter : [CommonStyles.flexRow, styles.beside]]}>
        {cards.map(({isReverse, text, picture}) => {
          // Compared strictly, so neither card is marked while `fanfoldreverse` is undefined.
          const isChosen = isReverse === fanfoldreverse;
          // A transform turns the picture without changing the room it takes in the layout, so the
          // frame has to swap its own sides. At 90 degrees the picture of 142 by 292 covers 292 by
          // 142, just what a frame of 300 by 150 has inside its border.
          return (
            <CustomButton
              key={text}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(isReverse)}
              style={[CommonStyles.alignCenter, styles.card]}
            >
              <View
                style={[
                  CommonStyles.flexCenter,
                  styles.frame,
                  isWide ? {width: LONG, height: SHORT} : {width: SHORT, height: LONG},
                  BorderColor(isChosen ? SKColors.theme : SKColors.grey100),
                ]}
              >
                <AppImage
                  source={picture}
                  isAsset
                  resizeMode="contain"
                  style={[styles.picture, {transform: [{rotate: `${degrees}deg`}]}]}
                />
              </View>
              <SKTextLabel text={text} fontSize={SKFontSize.size14} />
            </CustomButton>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The 8 is twice the frame's `borderWidth` of 4, so the two have to change together.
 */
const styles = StyleSheet.create({
  choice: {gap: SKMargin.m12},
  cards: {gap: SKMargin.m12},
  beside: {justifyContent: 'center'},
  card: {gap: SKMargin.m8, flexShrink: 1},
  frame: {borderWidth: 4, borderRadius: 12, overflow: 'hidden', maxWidth: '100%'},
  // Inside the border.
  picture: {width: SHORT - 8, height: LONG - 8},
});
