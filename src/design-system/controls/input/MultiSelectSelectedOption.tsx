import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { SelectSize } from '../../overlays/select/enumerations';
import { type SelectOption } from '../../overlays/select/SelectContext';
import { InputStatus } from './enumerations';

export interface MultiSelectSelectedOptionProps {
  selectedItems: readonly SelectOption[];
  size: SelectSize;
  status?: InputStatus;
}

const textSizes: Record<SelectSize, TextSize> = {
  [SelectSize.Large]: TextSize.size16,
  [SelectSize.Medium]: TextSize.size15,
  [SelectSize.Small]: TextSize.size14,
};

/** Room kept for the counter. */
const COUNTER_WIDTH = 60;

/** As many chosen labels as fit in one line, and the number of the others. */
export function MultiSelectSelectedOption({ selectedItems, size, status }: MultiSelectSelectedOptionProps) {
  const [room, setRoom] = useState(0);
  const [widths, setWidths] = useState<ReadonlyMap<string, number>>(new Map());

  const fitting = countFittingLabels(
    selectedItems.map(({ value }) => widths.get(value)),
    room,
  );
  const shown = selectedItems.slice(0, fitting);
  const isMeasured = room > 0 && selectedItems.every(({ value }) => widths.has(value));
  const hiddenCount = isMeasured ? selectedItems.length - shown.length : 0;

  const draw = (text: string) => (
    <Text
      size={textSizes[size]}
      variant={status === InputStatus.Disabled ? TextVariant.Disabled : TextVariant.Primary}
      numberOfLines={1}
    >
      {text}
    </Text>
  );
  return (
    <View
      testID="chosen_options"
      style={styles.container}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
    >
      <View aria-hidden style={styles.ruler}>
        {selectedItems.map(({ value, label }) => (
          <View
            key={value}
            testID={`measured_${value}`}
            style={styles.item}
            onLayout={({ nativeEvent: { layout } }) => setWidths((known) => new Map(known).set(value, layout.width))}
          >
            {draw(`${label}, `)}
          </View>
        ))}
      </View>
      {shown.map(({ value, label }, index) => (
        <View key={value} style={styles.item}>
          {draw(index < shown.length - 1 ? `${label}, ` : label)}
        </View>
      ))}
      {hiddenCount > 0 && <View style={shown.length > 0 && styles.counter}>{draw(`+${hiddenCount}`)}</View>}
    </View>
  );
}

function countFittingLabels(widths: readonly (number | undefined)[], room: number) {
  let used = COUNTER_WIDTH;
  const firstOutside = widths.findIndex((width = Infinity) => (used += width) >= room);
  return firstOutside < 0 ? widths.length : firstOutside;
}

const styles = StyleSheet.create({
  container: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  item: { flexDirection: 'row', paddingRight: 4 },
  counter: { paddingLeft: 8 },
  /** Wide enough that no label wraps while it is measured. */
  ruler: { position: 'absolute', width: 10_000, flexDirection: 'row', opacity: 0, pointerEvents: 'none' },
});
