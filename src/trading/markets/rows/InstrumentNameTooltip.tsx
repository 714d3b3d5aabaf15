import { StyleSheet, View } from 'react-native';
import {
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  Tooltip,
  TooltipPlacement,
  TooltipType,
  useTheme,
} from '~/design-system';

/** Tooltip with the full instrument name, in the left half of the row. */
export function InstrumentNameTooltip({ name }: { name: string }) {
  const { type } = useTheme();
  return (
    <View pointerEvents="none" style={styles.anchor}>
      <Tooltip
        active
        type={TooltipType.Info}
        placement={TooltipPlacement.Bottom}
        content={
          <Text
            size={TextSize.size13}
            weight={TextWeight.Medium}
            align={TextAlign.Center}
            variant={type === Theme.Light ? TextVariant.Light : TextVariant.Primary}
            // Fits two lines into the row, which clips overflow.
            lineHeight={15 / 13}
            numberOfLines={2}
            ellipsizeMode="tail"
          >
            {name}
          </Text>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ anchor: { position: 'absolute', top: 20, left: 5, width: '50%', zIndex: 1 } });
