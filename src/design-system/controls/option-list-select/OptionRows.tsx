/*
 * Renders options as a FlatList of pressable rows and turns a chosen row into the next array of
 * selected values. The selection belongs to the owner: rows read selectedValues, and selectOption
 * only reports the result through onSelection. The same handler serves row presses and useListbox,
 * which also supplies props for the list and the top slot, the row IDs and the index of the
 * highlighted row. Measured row and content heights are passed up through callbacks, while
 * rowHeight comes in as a prop and lets the list compute row positions without rendering them.
 */
import { useRef } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { scrollToEstimatedRow } from '../../overlays/select/scrollToEstimatedRow';
import { useListbox } from '../../overlays/select/useListbox';
import { DefaultOptionRenderer } from './DefaultOptionRenderer';
import { type ListOption, type OptionListSelectProps } from './OptionListSelect';

type OptionRowsProps<Value extends string | number, Option extends ListOption<Value>> = OptionListSelectProps<
  Value,
  Option
> & {
  isFullWidth: boolean;
  /**
   * Within this component, it only toggles the vertical scroll indicator.
   */
  isScrollable: boolean;
  /** Height of each row in pixels, or 0 until a row has been measured. Undefined if rows can have different heights. */
  rowHeight?: number;
  /**
   * Called on the layout of each rendered row, so it can fire repeatedly and, if rows differ, with
   * different heights.
   */
  onRowHeight: (height: number) => void;
  /**
   * The height includes slotBottom, but slotTop only without virtualization, because otherwise
   * that slot is rendered outside the list.
   */
  onContentHeight: (height: number) => void;
};

/** Rows of an option list, between the top and bottom slots. */
export function OptionRows<Value extends string | number, Option extends ListOption<Value>>({
  options,
  selectedValues,
  onSelection,
  optionRenderer,
  multiSelect = false,
  slotTop,
  slotBottom,
  enableVirtualization = true,
  isFullWidth,
  isScrollable,
  rowHeight,
  onRowHeight,
  onContentHeight,
  'aria-label': label,
}: OptionRowsProps<Value, Option>) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const list = useRef<FlatList<Option>>(null);

  // Reports a new array and leaves selectedValues untouched. With multiSelect and [1, 2] selected,
  // choosing 2 reports [1] and choosing 3 reports [1, 2, 3]. Without multiSelect, choosing 2
  // reports [2], even if it is already selected.
  const selectOption = ({ value, disabled }: Option) => {
    // Needed for calls through useListbox, which bypass the disabled state of the Pressable.
    if (disabled) return;
    if (!multiSelect) onSelection([value]);
    else if (selectedValues.includes(value)) onSelection(selectedValues.filter((selected) => selected !== value));
    else onSelection([...selectedValues, value]);
  };
  // The selected index follows the order of the options, not of selectedValues: for options 10,
  // 20, 30 and the selection [30, 20] it is 1. It is -1 if nothing is selected.
  const { listProps, searchProps, getRowId, activeIndex } = useListbox({
    list,
    rows: options,
    getOption: (option) => option,
    selectedIndex: options.findIndex(({ value }) => selectedValues.includes(value)),
    multiselect: multiSelect,
    onSelect: selectOption,
  });
  // With virtualization, slotTop sits above the list rather than in its header, so row offsets
  // start at 0: with a rowHeight of 48, row 3 is at 144. A header inside the list would shift
  // these offsets. If rowHeight is 0 or undefined, no layout is given and the list relies on
  // measured rows.
  return (
    <>
      {enableVirtualization && slotTop && <View {...searchProps}>{slotTop}</View>}
      <FlatList
        {...listProps}
        ref={list}
        aria-label={label ?? lang('select')}
        data={options}
        keyExtractor={({ value }) => String(value)}
        renderItem={({ item, index }) => {
          const isChecked = selectedValues.includes(item.value);
          return (
            <Pressable
              id={getRowId(index)}
              role="option"
              aria-label={item.label}
              aria-selected={isChecked}
              aria-disabled={item.disabled}
              disabled={item.disabled}
              tabIndex={-1}
              onPress={() => selectOption(item)}
              onLayout={({ nativeEvent }) => onRowHeight(nativeEvent.layout.height)}
              style={[styles.row, index === activeIndex && { backgroundColor: colors.interactiveSecondary }]}
            >
              {optionRenderer ? (
                optionRenderer({ option: item, isChecked })
              ) : (
                <DefaultOptionRenderer option={item} isChecked={isChecked} isMultiSelect={multiSelect} />
              )}
            </Pressable>
          );
        }}
        ListHeaderComponent={enableVirtualization ? undefined : <>{slotTop}</>}
        ListFooterComponent={<>{slotBottom}</>}
        disableVirtualization={!enableVirtualization}
        initialNumToRender={enableVirtualization ? 14 : options.length}
        // Allows scrolling to the exact position of rows that haven't been rendered yet.
        getItemLayout={
          enableVirtualization && rowHeight
            ? (_, index) => ({ length: rowHeight, offset: rowHeight * index, index })
            : undefined
        }
        onScrollToIndexFailed={(row) => scrollToEstimatedRow(list.current, row)}
        showsVerticalScrollIndicator={isScrollable}
        onContentSizeChange={(_, height) => onContentHeight(height)}
        keyboardShouldPersistTaps="handled"
        style={isFullWidth ? styles.full : styles.auto}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: GridBasis },
  full: { width: '100%' },
  auto: { alignSelf: 'flex-start' },
});
