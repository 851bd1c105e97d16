import {type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type CardListProps = {
  /** Says what the cards are good for. */
  text: string;
  /** Stands above the cards and stays there. */
  choice?: ReactNode;
  /** Gets the side of a card. */
  children: (side: number) => ReactNode;
};

/** Ready-made cards below each other, each as large as the screen allows. */
export function CardList({text, choice, children}: CardListProps) {
  const [side, setSide] = useState(0);
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.mainScren, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <SKTextLabel text={text} fontSize={SKFontSize.size14} color={SKColors.grey500} />
        {choice}
        <ScrollView
          showsVerticalScrollIndicator={false}
          onLayout={({nativeEvent}) => setSide(nativeEvent.layout.width - 2 * SKMargin.m12)}
          style={CommonStyles.marginTopStandard}
          contentContainerStyle={styles.content}
        >
          {side > 0 && children(side)}
        </ScrollView>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({content: {gap: SKMargin.m12}});
