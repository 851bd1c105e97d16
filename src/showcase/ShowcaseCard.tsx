/*
 * Draws a title above a rounded box that holds the given children, followed by a button for each
 * action. The sections use it to frame their samples alike.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type ShowcaseCardProps = {
  title: string;
  children?: ReactNode;
  /** What the buttons below show, by their texts. */
  actions?: Record<string, () => void>;
};

/** One part of the interface with its name. */
export function ShowcaseCard({title, children, actions = {}}: ShowcaseCardProps) {
  // An action's text serves as its label and as its key, so one card can't have two actions with
  // the same text. Buttons follow the order in which the object lists them, and without actions
  // the box ends with the children.
  return (
    <View style={styles.group}>
      <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size14} color={SKColors.grey400} />
      <View
        style={[
          CommonStyles.borderRadiusStandard,
          CommonStyles.paddingStandard,
          CommonStyles.shadow,
          styles.card,
          BackgroundColor(),
        ]}
      >
        {children}
        {Object.entries(actions).map(([text, run]) => (
          <SKButton key={text} type="secondary" text={text} onPress={run} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({group: {gap: SKMargin.m8}, card: {gap: SKMargin.m12}});
