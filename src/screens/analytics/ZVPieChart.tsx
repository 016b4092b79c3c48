import { Fragment, useLayoutEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Text } from 'react-native-svg';
import type { PieSlice } from '@/stores/analytics/pieData';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';

export const CHART_HEIGHT = 200;
const MIDDLE = CHART_HEIGHT / 2;
const RADIUS = MIDDLE * 0.95;

/** Smallest share of the circle that gets a label. In narrower slices the labels would overlap. */
const LABELLED_SHARE = 0.07;

/** Coordinates of a point. `turn` is its angle as a part of a full clockwise turn from the top, from 0 to 1. */
const pointAt = (turn: number, distance: number) => {
  const angle = 2 * Math.PI * turn;
  return [MIDDLE + distance * Math.sin(angle), MIDDLE - distance * Math.cos(angle)] as const;
};

const outline = (from: number, share: number) =>
  `M${MIDDLE} ${MIDDLE}L${pointAt(from, RADIUS).join(' ')}` +
  `A${RADIUS} ${RADIUS} 0 ${share > 0.5 ? 1 : 0} 1 ${pointAt(from + share, RADIUS).join(' ')}Z`;

/** Start and size of each slice, as parts of a full turn. */
function placesOf(slices: readonly PieSlice[]) {
  const total = slices.reduce((sum, { amount }) => sum + amount, 0);
  let from = 0;
  return slices.map((slice) => {
    const share = slice.amount / total;
    const place = { slice, share, from };
    from += share;
    return place;
  });
}

const label = { textAnchor: 'middle', fontFamily: appFont, fontSize: 14, fontWeight: 'bold' } as const;

interface ZVPieChartProps {
  data: readonly PieSlice[];
  percent?: boolean;
}

/** Pie chart with slices clockwise from the top. It is hidden from screen readers, which read the legend instead. */
export function ZVPieChart({ data, percent = false }: ZVPieChartProps) {
  const [grown] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    grown.setValue(0.8);
    const growth = Animated.timing(grown, { toValue: 1, duration: 300, useNativeDriver: false });
    growth.start();
    return () => growth.stop();
  }, [grown, data]);

  const places = placesOf(data);
  return (
    <View aria-hidden style={styles.box}>
      <Animated.View style={{ transform: [{ scale: grown }] }}>
        <Svg width={CHART_HEIGHT} height={CHART_HEIGHT}>
          {places.map(({ slice, from, share }) =>
            share === 1 ? (
              <Circle key={slice.key} cx={MIDDLE} cy={MIDDLE} r={RADIUS} fill={slice.svg.fill} />
            ) : (
              <Path key={slice.key} d={outline(from, share)} fill={slice.svg.fill} stroke={Colors.white} />
            ),
          )}
          {places
            .filter(({ share }) => share >= LABELLED_SHARE)
            .map(({ slice, from, share }) => {
              const [x, y] = share === 1 ? [MIDDLE, MIDDLE] : pointAt(from + share / 2, RADIUS * 0.65);
              const text = `${slice.amount}${percent ? '%' : ''}`;
              const place = { x, y: y + 5, ...label };
              return (
                <Fragment key={slice.key}>
                  {/* Dark outline below the white text, which alone would have too little contrast. */}
                  <Text {...place} fill={Colors.text_black} stroke={Colors.text_black} strokeWidth={2}>
                    {text}
                  </Text>
                  <Text {...place} fill={Colors.white}>
                    {text}
                  </Text>
                </Fragment>
              );
            })}
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', height: CHART_HEIGHT } });
