/*
 * Measures the labels before showing them. An invisible ruler renders a copy of each selected
 * label, and layout events store the width of each copy and of the container. Every stored change
 * causes a new render, which counts the labels that fit and displays them, with a counter for the
 * rest.
 */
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

/** Width reserved for the counter, in pixels. */
const COUNTER_WIDTH = 60;

/** Shows as many selected labels as fit on one line, followed by the number of hidden ones. */
export function MultiSelectSelectedOption({ selectedItems, size, status }: MultiSelectSelectedOptionProps) {
  // Stays 0 until the container's first layout event, and no label fits into 0 pixels.
  const [availableWidth, setAvailableWidth] = useState(0);
  // Keyed by option value, so measured widths stay usable when other options are added or removed.
  // Each layout event copies the latest map, because React ignores a state update with the same
  // object, and events that arrive together must not overwrite each other's entries.
  const [widths, setWidths] = useState<ReadonlyMap<string, number>>(new Map());

  const fittingCount = countFittingLabels(
    selectedItems.map(({ value }) => widths.get(value)),
    availableWidth,
  );
  const visibleItems = selectedItems.slice(0, fittingCount);
  // Holds the counter back until the container and all selected labels are measured. Otherwise
  // labels that are merely unmeasured would briefly be counted as hidden.
  const isMeasured = availableWidth > 0 && selectedItems.every(({ value }) => widths.has(value));
  const hiddenCount = isMeasured ? selectedItems.length - visibleItems.length : 0;

  const renderLabel = (text: string) => (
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
      onLayout={({ nativeEvent }) => setAvailableWidth(nativeEvent.layout.width)}
    >
      <View aria-hidden style={styles.ruler}>
        {selectedItems.map(({ value, label }) => (
          <View
            key={value}
            testID={`measured_${value}`}
            style={styles.item}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((current) => new Map(current).set(value, layout.width))
            }
          >
            {renderLabel(`${label}, `)}
          </View>
        ))}
      </View>
      {visibleItems.map(({ value, label }, index) => (
        <View key={value} style={styles.item}>
          {renderLabel(index < visibleItems.length - 1 ? `${label}, ` : label)}
        </View>
      ))}
      {hiddenCount > 0 && (
        <View style={visibleItems.length > 0 && styles.counter}>{renderLabel(`+${hiddenCount}`)}</View>
      )}
    </View>
  );
}

/**
 * Returns the length of the longest run of labels from the start that fits. With widths 90, 80 and
 * 100 in 300 px, the sum grows from 60 to 150, 230 and 330, so the result is 2.
 */
function countFittingLabels(widths: readonly (number | undefined)[], availableWidth: number) {
  // The counter's width is reserved from the start, even if all labels turn out to fit.
  let usedWidth = COUNTER_WIDTH;
  // A missing width counts as infinite, so an unmeasured label hides itself and everything after
  // it. An index of -1 means that nothing has to be hidden.
  const firstHiddenIndex = widths.findIndex((width = Infinity) => (usedWidth += width) >= availableWidth);
  return firstHiddenIndex < 0 ? widths.length : firstHiddenIndex;
}

/**
 * The ruler and the visible labels share `item`, so the measured widths include its padding.
 */
const styles = StyleSheet.create({
  container: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  item: { flexDirection: 'row', paddingRight: 4 },
  counter: { paddingLeft: 8 },
  /** Wide enough to measure each label on a single line. */
  ruler: { position: 'absolute', width: 10_000, flexDirection: 'row', opacity: 0, pointerEvents: 'none' },
});
