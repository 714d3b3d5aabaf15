/*
 * Draws the two indicators for the end of a card's summary: the number of trades on a pair of
 * overlapping squares, and an icon for collapsing. Both get a translated label through
 * getImageProps and share the same base box.
 */
import { StyleSheet, View } from 'react-native';
import {
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { getImageProps } from '~/platform/getImageProps';

/** Badge with the number of trades in a collapsed card. */
export function StackedCountBadge({ count }: { count: number }) {
  const { lang } = useLocale();
  const { backgroundPrimary, backgroundInfoSupport } = useTheme().colors;
  // The border has the same color as the card's background, so it looks like a gap between the
  // overlapping squares.
  const squareColors = { borderColor: backgroundPrimary, backgroundColor: backgroundInfoSupport };
  return (
    <View {...getImageProps(lang('x_open_positions', { number: count }))} style={styles.stack}>
      <View style={[styles.square, styles.behind, squareColors]} />
      <View style={[styles.square, styles.inFront, squareColors]}>
        <Text
          size={TextSize.size12}
          weight={TextWeight.Bold}
          variant={TextVariant.InfoOnSupport}
          align={TextAlign.Center}
          maxFontSizeMultiplier={1}
        >
          {count}
        </Text>
      </View>
    </View>
  );
}

/**
 * Has no press handler of its own, because the summary row around it handles the press.
 */
export function CollapseIndicator() {
  const { lang } = useLocale();
  const { interactivePrimary } = useTheme().colors;
  return (
    <View
      {...getImageProps(lang('collapse_open_positions'))}
      style={[styles.collapse, { borderColor: interactivePrimary }]}
    >
      <Icon name={IconName.RemoveStroke} size={IconSize.Small} color={interactivePrimary} />
    </View>
  );
}

/**
 * The const assertion keeps 'center' as a literal type, which the styles that spread this object
 * need.
 */
const indicatorBox = {
  width: 22,
  height: 22,
  borderRadius: 2,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/**
 * The stack is 28 by 26 and a square is 22 by 22, so the square behind sticks out by 6 on the
 * right and 4 at the bottom.
 */
const styles = StyleSheet.create({
  stack: { width: 28, height: 26 },
  square: { ...indicatorBox, position: 'absolute', borderWidth: 2 },
  behind: { right: 0, bottom: 0 },
  inFront: { left: 0, top: 0 },
  collapse: { ...indicatorBox, borderWidth: 1 },
});
