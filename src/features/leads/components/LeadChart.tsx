/*
 * Draws the leads as a ring of coloured arcs with the total in the middle, and a legend beside it.
 * The same data feeds both, but they differ: offline leads get an arc and no legend line, external
 * leads a legend line and no arc. Sizes in the ring are derived from side, so the chart scales
 * with the square it is given.
 */
import {StyleSheet, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {leadTypeName} from '../leadTypeName';
import {type LeadChart as LeadChartRecord} from '../leadTypes';

type LeadChartProps = LeadChartRecord & {
  /** Of the square that it fills. */
  side: number;
  externalCount: number;
};

/**
 * Used for the radius as well as for the width of the line; the two must agree, or the ring is cut
 * off at the edge or falls short of it.
 */
const STROKE = 10;

/** The qualified leads by score, with how many there are of each. */
export function LeadChart({data, angles, totalleads, side, externalCount}: LeadChartProps) {
  // A stroke lies half inside and half outside its path, so the radius gives up half a stroke at
  // either side. A side of 170 gives (170 - 10) / 2 = 80, and the outer edge is at 85, just at the
  // border.
  const radius = (side - STROKE) / 2;
  // The circumference, used to turn percentages into dash lengths. With a radius of 80 it is about
  // 503, so a share of 25 percent becomes a dash of about 126.
  const length = 2 * Math.PI * radius;
  const {KLeadCaptured, kExternalLeads} = LanguageText.dynamic;
  const ring = {cx: side / 2, cy: side / 2, r: radius, strokeWidth: STROKE, fill: 'none'};
  // Black would not be seen in the dark.
  const colorOf = (color: string) => (color === 'black' ? colorWithOpacity(SKColors.grey700) : color);
  // Only the legend is filtered. The arcs go through the whole of data, because angles is read by
  // the same index; filtering data for them would turn arcs to the wrong place.
  const lines = data
    .filter(({kind}) => kind !== 'offline')
    .map(type => ({
      color: colorOf(type.color),
      count: type.leads.length,
      name: Common.parseCurrentLanguageContent(leadTypeName(type)),
    }));
  // Added last, and left out when there are none. It does not change the total in the middle.
  if (externalCount) lines.push({color: 'gray', count: externalCount, name: kExternalLeads});

  // Every arc is a full circle with a single dash. The gap is as long as the circumference, so the
  // dash cannot come round a second time, and a percent above 100 is capped at one full turn.
  // Rotation is about the centre of the square; an angle of 0 starts at three o'clock, as SVG
  // circles do, and 450 comes to the same as 90.
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.flexCenter, styles.row]}>
      <View style={[CommonStyles.flexCenter, {width: side, height: side}]}>
        <View style={StyleSheet.absoluteFill}>
          <Svg width={side} height={side}>
            <Circle {...ring} stroke={colorWithOpacity(SKColors.grey100)} />
            {data.map(({color, percent}, place) => (
              <Circle
                key={place}
                {...ring}
                stroke={colorOf(color)}
                strokeDasharray={[(Math.min(percent, 100) / 100) * length, length]}
                transform={`rotate(${angles[place] % 360} ${side / 2} ${side / 2})`}
              />
            ))}
          </Svg>
        </View>
        <SKTextLabel text={`${totalleads}`} fontType="bold" fontSize={radius / 2} />
        <SKTextLabel text={KLeadCaptured} fontSize={SKFontSize.size12} color={SKColors.grey400} />
      </View>
      {lines.length > 0 && (
        <View style={styles.legend}>
          {lines.map(({color, count, name}, place) => (
            <View key={place} style={CommonStyles.row}>
              <SKIcon icon={SKIconType.radio} size={SKFontSize.size12} style={{color}} />
              <SKTextLabel
                text={` ${count} ${name}`}
                fontType="medium"
                fontSize={SKFontSize.size14}
                style={styles.name}
              />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m24, marginVertical: SKMargin.m24},
  legend: {gap: SKMargin.m8, flexShrink: 1},
  name: {flexShrink: 1},
});
