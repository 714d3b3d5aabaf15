/*
 * Turns options and sections into flat rows and renders them in a virtualised list. The selection
 * belongs to the caller: `value` determines which rows are marked, and `onPress` reports a pressed
 * option without changing anything here. `useListbox` adds keyboard navigation and reports
 * selections through the same callback. Rows of fixed height are placed by calculated offsets,
 * whereas rows that grow are measured once rendered.
 */
import { useRef, useState, type ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { getRowLayout, getRowOffsets } from '../../display/table/rowOffsets';
import { type SelectItemType, type SelectSize, type SelectVariant } from './enumerations';
import { getListItemHeight, toListRows, type ListRow } from './listRows';
import { ListItem } from './ListItem';
import { type SelectOption, type SelectSection } from './SelectContext';
import { scrollToEstimatedRow } from './scrollToEstimatedRow';
import { useListbox } from './useListbox';

export interface OptionListProps {
  'aria-label': string;
  options: readonly (SelectOption | SelectSection)[];
  /**
   * Values that match no option are ignored.
   */
  value: readonly string[];
  size: SelectSize.Medium | SelectSize.Large;
  variant?: SelectVariant;
  multiselect?: boolean;
  autoHeight?: boolean;
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  /**
   * Padding below the list, in pixels. The list extends into the padding, because users might otherwise not notice that
   * more rows follow.
   */
  spaceBelow?: number;
  onPress: (option: SelectOption) => void;
}

/** Rows of a select. Only the visible rows plus a buffer are rendered, so long lists open as fast as short ones. */
export function OptionList({
  'aria-label': label,
  options,
  value,
  size,
  variant,
  multiselect = false,
  autoHeight = false,
  renderItem,
  spaceBelow = 0,
  onPress,
}: OptionListProps) {
  const list = useRef<FlatList<ListRow>>(null);
  const rows = toListRows(options);
  // A set keeps the check fast, since it runs for each rendered row and in the search for the
  // first selected one.
  const selectedValues = new Set(value);
  const isSelectedRow = (row: ListRow) => row.type === 'option' && selectedValues.has(row.option.value);
  // Index among the rows, which include headers and dividers, not among the options. It is -1 if
  // nothing is selected, and the first match if several are.
  const selectedIndex = rows.findIndex(isSelectedRow);
  const { listProps, getRowId, activeIndex } = useListbox({
    list,
    rows,
    // Headers and dividers yield undefined, which marks them as rows that can't be selected.
    getOption: (row) => (row.type === 'option' ? row.option : undefined),
    selectedIndex,
    multiselect,
    onSelect: (row) => row.type === 'option' && onPress(row.option),
  });
  // Lets the list jump to a row that hasn't been rendered. With `autoHeight`, the offsets go
  // unused because the real heights are unknown, and a failed jump falls back to an estimate.
  const rowOffsets = getRowOffsets(rows, (row) => getListItemHeight(row, size));
  // Only used for the first render, which shows the selected row with two rows above it.
  const [initialRow] = useState(autoHeight || selectedIndex < 4 ? undefined : selectedIndex - 2);
  // The negative margin and the padding cancel each other out. With a `spaceBelow` of 20, the list
  // reaches 20 px further down, but its last row can still be scrolled 20 px clear of the edge.
  return (
    <FlatList
      {...listProps}
      ref={list}
      aria-label={label}
      data={rows}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <ListItem
          id={getRowId(index)}
          row={item}
          size={size}
          variant={variant}
          isSelected={isSelectedRow(item)}
          isActive={index === activeIndex}
          multiselect={multiselect}
          autoHeight={autoHeight}
          renderItem={renderItem}
          onPress={onPress}
        />
      )}
      getItemLayout={autoHeight ? undefined : (_, index) => getRowLayout(rowOffsets, index)}
      initialScrollIndex={initialRow}
      onScrollToIndexFailed={(row) => scrollToEstimatedRow(list.current, row)}
      initialNumToRender={14}
      maxToRenderPerBatch={30}
      updateCellsBatchingPeriod={16}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={[styles.list, { marginBottom: -spaceBelow }]}
      contentContainerStyle={{ paddingBottom: spaceBelow }}
    />
  );
}

/**
 * A short list is as high as its rows, and a long one shrinks to the available space and scrolls.
 */
const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } });
