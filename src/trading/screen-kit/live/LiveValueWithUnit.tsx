import { StyleSheet } from 'react-native';
import { Text, TextSize, TextVariant } from '~/design-system';
import { LiveText } from './LiveText';
import { type LiveValueWithUnitProps } from './liveProps';

export const LiveValueWithUnit = ({ text, color, unit, maxFontScale }: LiveValueWithUnitProps) => (
  <Text
    size={TextSize.size11}
    variant={TextVariant.Secondary}
    numberOfLines={1}
    maxFontSizeMultiplier={maxFontScale}
    style={styles.line}
  >
    <LiveText text={text} color={color} size={TextSize.size11} maxFontSizeMultiplier={maxFontScale} />
    {` ${unit}`}
  </Text>
);

const styles = StyleSheet.create({ line: { lineHeight: 14 } });
