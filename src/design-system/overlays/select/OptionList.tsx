import { useId, useRef, type ReactNode } from 'react';
import { FlatList, Platform, StyleSheet, type ViewProps } from 'react-native';
import { type SelectItemType, type SelectSize, type SelectVariant } from './enumerations';
import { getListItemHeight, listRows, type ListRow } from './listRows';
import { ListItem } from './ListItem';
import { type SelectOption, type SelectSection } from './SelectContext';
import { useOptionKeys } from './useOptionKeys';

export interface OptionListProps {
  'aria-label': string;
  options: readonly (SelectOption | SelectSection)[];
  value: readonly string[];
  size: SelectSize;
  variant?: SelectVariant;
  multiselect?: boolean;
  autoHeight?: boolean;
  renderItem?: (options: SelectOption[], type: SelectItemType) => ReactNode;
  onPress: (option: SelectOption) => void;
}

/** The rows of a select. Only those near the visible ones are drawn, so a long list opens as fast as a short one. */
export function OptionList({
  'aria-label': label,
  options,
  value,
  size,
  variant,
  multiselect = false,
  autoHeight = false,
  renderItem,
  onPress,
}: OptionListProps) {
  const id = useId();
  const list = useRef<FlatList<ListRow>>(null);
  const rows = listRows(options);
  const chosen = new Set(value);
  const optionAt = (index: number) => {
    const row = rows[index];
    return row?.type === 'option' ? row.option : undefined;
  };
  const start = rows.findIndex((row) => row.type === 'option' && chosen.has(row.option.value));
  const idOf = (index: number) => `${id}${index}`;

  const { activeIndex, keyProps } = useOptionKeys({
    count: rows.length,
    canChoose(index) {
      const option = optionAt(index);
      return !!option && !option.disabled;
    },
    textOf: (index) => optionAt(index)?.label ?? '',
    start,
    onChoose(index) {
      const option = optionAt(index);
      if (option) onPress(option);
    },
    reveal(index) {
      const row = Platform.OS === 'web' ? document.getElementById(idOf(index)) : undefined;
      if (row) row.scrollIntoView({ block: 'nearest' });
      else list.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5 });
    },
  });
  const heights = rows.map((row) => getListItemHeight(row, size));
  const offsets = [0];
  for (const height of heights) offsets.push(offsets.at(-1)! + height);

  const aria = {
    // Phones know no list boxes.
    role: Platform.OS === 'web' ? 'listbox' : 'list',
    'aria-multiselectable': multiselect || undefined,
    'aria-activedescendant': activeIndex === undefined ? undefined : idOf(activeIndex),
  } as ViewProps;
  return (
    <FlatList
      {...aria}
      {...keyProps}
      ref={list}
      aria-label={label}
      data={rows}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <ListItem
          id={idOf(index)}
          row={item}
          size={size}
          variant={variant}
          isSelected={item.type === 'option' && chosen.has(item.option.value)}
          isActive={index === activeIndex}
          multiselect={multiselect}
          autoHeight={autoHeight}
          renderItem={renderItem}
          onPress={onPress}
        />
      )}
      getItemLayout={
        autoHeight ? undefined : (_, index) => ({ index, length: heights[index] ?? 0, offset: offsets[index] ?? 0 })
      }
      initialScrollIndex={autoHeight || start < 4 ? undefined : start - 2}
      initialNumToRender={14}
      maxToRenderPerBatch={30}
      updateCellsBatchingPeriod={16}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } });
