import { StyleSheet } from 'react-native';
import { Text, TextSize, TextVariant } from '~/design-system';
import { LiveText } from './LiveText';
import { type LiveLineProps } from './props';

/** A small figure that ticks, with its unit. */
export const LiveLine = ({ text, color, unit, mostLetters }: LiveLineProps) => (
  <Text
    size={TextSize.size11}
    variant={TextVariant.Secondary}
    numberOfLines={1}
    maxFontSizeMultiplier={mostLetters}
    style={styles.line}
  >
    <LiveText text={text} color={color} size={TextSize.size11} maxFontSizeMultiplier={mostLetters} />
    {` ${unit}`}
  </Text>
);

const styles = StyleSheet.create({ line: { lineHeight: 14 } });
