/*
 * Draws one entry of the conversation with the companion. A question becomes a bubble at the end
 * side, while an answer is split into a note, an optional link-like button for its annotation and
 * a row of cards that scrolls sideways. Text of both kinds can be selected for copying.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {type AIChatLogRecord, type AIReplyRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {annotationText, openAnnotation} from '../openAnnotation';
import {CompanionCard} from './CompanionCard';

/** A question to the companion, or its answer. */
export const EachConversation = memo(function EachConversation({item}: {item: AIChatLogRecord}) {
  // The type tells the two shapes of `data` apart: a reply record for the assistant, and plain
  // text otherwise.
  if (item.type === 'assistant') return <Answer answer={item.data} />;
  return (
    <SKTextLabel
      text={item.data}
      fontSize={SKFontSize.size14}
      selectable
      style={[styles.bubble, styles.question, BackgroundColor(SKColors.grey200)]}
    />
  );
});

/**
 * Note and cards are independent, so an answer may have either, both or neither. The annotation
 * button sits inside the note's bubble and appears only together with a note; an annotation of
 * nothing but spaces is left out.
 */
function Answer({answer: {result, note, annotate}}: {answer: AIReplyRecord}) {
  // A missing result is treated like an empty one. The count also decides the look of the note: it
  // gets a grey background when it stands alone and none when cards follow.
  const cards = result ?? [];
  return (
    <View style={styles.answer}>
      {Common.isHavingContent(note) && (
        <View style={[styles.bubble, CommonStyles.alignSelfStart, !cards.length && BackgroundColor(SKColors.grey10)]}>
          <SKTextLabel text={note} fontSize={SKFontSize.size14} selectable />
          {!!annotate?.trim() && (
            <SKButton
              type="text"
              text={annotationText(annotate)}
              fontSize={SKFontSize.size12}
              txtStyle={TextColor(SKColors.blue100)}
              onPress={() => void openAnnotation(annotate)}
              style={[CommonStyles.alignSelfStart, styles.annotation, BackgroundColor()]}
            />
          )}
        </View>
      )}
      {cards.length > 0 && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
        >
          {cards.map((card, index) => (
            <CompanionCard key={index} item={card} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The answer is padded at the start only, so its row of cards can scroll right to the screen's
 * other edge. The padding at the end of `cards` leaves a gap after the last one.
 */
const styles = StyleSheet.create({
  bubble: {borderRadius: 12, padding: SKMargin.m12, marginTop: SKMargin.m12},
  question: {alignSelf: 'flex-end', marginStart: SKMargin.m24, marginEnd: SKMargin.m12},
  answer: {paddingStart: SKMargin.m12},
  annotation: {marginTop: SKMargin.m8, minHeight: 32, paddingHorizontal: SKMargin.m12, borderRadius: 16},
  cards: {gap: SKMargin.m12, paddingVertical: SKMargin.m12, paddingEnd: SKMargin.m12, alignItems: 'flex-start'},
});
