/*
 * Draws a card in one of two forms: a question with a button, or a QR code with the texts about
 * its owner and a footer. The choice lives with the caller: the buttons report the wish through
 * actionShow, and the card changes once show comes back changed. The download button shares the
 * capture area as a picture, and the footer lies outside that area so that its buttons are not in
 * it.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {CaptureArea, type CaptureAreaRef} from '@/ui/capture/CaptureArea';
import {QRCode} from '@/ui/codes/QRCode';
import {TagItem} from '@/ui/pickers/TagItem';

export type QRCardProps = {
  /** With the gap to the next card. */
  width: number;
  /** Whether the user has agreed to show the code. */
  show: boolean;
  title: string;
  /** While it is on its way a spinner turns in its place. */
  qr?: string;
  /**
   * Counts only while qr is empty, since a code that is there takes precedence. It then puts a
   * text where the spinner would turn.
   */
  hasFailed?: boolean;
  /**
   * An empty name or position leaves out its line, whereas the title is drawn in any case.
   */
  name?: string;
  position?: string;
  /**
   * Shown as a tag unless empty. The tag expects an interest record, so the text is wrapped in one
   * with the id 0.
   */
  category: string;
  /** Given where the user may show and hide the code. */
  actionShow?: (show: boolean) => void;
};

/** A QR code for others to scan, which can be saved as a picture. */
export function QRCard({width, show, title, qr, hasFailed, name, position, category, actionShow}: QRCardProps) {
  // Null until the capture area is mounted, and the question form has none, hence the optional
  // chaining at the download press.
  const area = useRef<CaptureAreaRef>(null);
  const {kAllowAndShowQR, kQRShowingMsg, kDontShowQR, kDownloadText} = LanguageText.dynamic;
  // The m12 taken off here is the marginEnd in styles.card. Both must change together, or a card
  // no longer takes up exactly the width it was given.
  const cardStyle = [
    CommonStyles.borderRadiusStandard,
    CommonStyles.shadow,
    styles.card,
    {width: width - SKMargin.m12},
    BackgroundColor(),
  ];

  // Without actionShow the button below has no effect, so a caller that passes false should also
  // give that handler.
  if (!show) {
    return (
      <View style={[cardStyle, styles.question]}>
        <SKButton text={kAllowAndShowQR} onPress={() => actionShow?.(true)} />
        <SKTextLabel text={kQRShowingMsg} fontSize={SKFontSize.size14} color={SKColors.grey400} textAlign="center" />
      </View>
    );
  }
  // With a width of 320 the code gets a size of 160 and a quiet zone of 16, inside a box of 180.
  // The spinner and the failure text use the same box, so the card does not jump when the code
  // arrives.
  const side = width / 2;
  // The capture area repeats the background because the card's own lies outside it, and a JPEG
  // cannot hold transparency.
  return (
    <View style={cardStyle}>
      <CaptureArea ref={area} style={[styles.area, BackgroundColor()]}>
        <SKTextLabel text={title} fontType="medium" textAlign="center" />
        <View
          style={[
            CommonStyles.flexCenter,
            CommonStyles.borderRadiusStandard,
            {width: side + 20, height: side + 20},
            BackgroundColor(SKColors.whiteNoChange),
          ]}
        >
          {/* With the white around it, four of its small squares stay free on every side, which scanners need. */}
          {qr ? (
            <QRCode value={qr} size={side} quietZone={side / 10} />
          ) : hasFailed ? (
            <SKTextLabel
              text={noAnswerTexts().subtitle}
              fontSize={SKFontSize.size14}
              color={SKColors.blackNoChange}
              textAlign="center"
            />
          ) : (
            <Spinner />
          )}
        </View>
        {name ? <SKTextLabel text={name} fontSize={SKFontSize.size18} textAlign="center" /> : null}
        {position ? (
          <SKTextLabel text={position} shouldParse fontType="medium" fontSize={SKFontSize.size14} textAlign="center" />
        ) : null}
        {category ? <TagItem item={{interestid: 0, interest: category}} style={CommonStyles.noMargin} /> : null}
      </CaptureArea>
      <View style={styles.footer}>
        {actionShow && <SKButton type="secondary" text={kDontShowQR} onPress={() => actionShow(false)} />}
        <SKButton
          type="secondary"
          icon={SKIconType.download}
          accessibilityLabel={kDownloadText}
          onPress={() => void area.current?.share({name: 'qr', format: 'jpg'})}
          style={styles.download}
        />
      </View>
    </View>
  );
}

/**
 * The automatic start margin of download pushes that button to the far end even when the hide
 * button is absent. A radius of 24 on 48 by 48 makes it a circle.
 */
const styles = StyleSheet.create({
  card: {marginEnd: SKMargin.m12, padding: SKMargin.m16},
  question: {justifyContent: 'center', gap: SKMargin.m12},
  area: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SKMargin.m12, paddingVertical: SKMargin.m12},
  footer: {flexDirection: 'row', alignItems: 'center', marginTop: SKMargin.m12},
  download: {width: 48, height: 48, borderRadius: 24, paddingHorizontal: 0, marginStart: 'auto'},
});
