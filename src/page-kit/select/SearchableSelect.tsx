/*
 * Adds a search field to a select with a single value. The search text lives in the outer
 * component and filters the options for the list below the header. The drawer is built from a
 * render function that is fixed when it opens, so SearchDrawer receives the full options and
 * filters them by its own copy of the text. Both ways of choosing an option end in the same
 * onSelection callback.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize } from '~/design-system/funding-ui-kit';
import { useResponsive } from '../ui/useResponsive';
import { BottomDrawerPicker } from './BottomDrawerPicker';
import { type SelectLabels, type SelectOption } from './DrawerSelectContent';
import { ResponsiveSelect, SelectDrawerHeight, type SelectHeaderSize } from './ResponsiveSelect';
import { SearchInput } from './SearchInput';

type Props = {
  'aria-label': string;
  /** Heading above the options in the drawer. */
  title: string;
  searchLabel: string;
  labels: Pick<SelectLabels, 'cancel'>;
  /**
   * The full list. The selected label is looked up here, and both views filter it themselves.
   */
  options: readonly SelectOption[];
  selectedValue?: string;
  /**
   * Not called for an empty selection, so this select can change its value but not clear it.
   */
  onSelection: (value: string) => void;
  /** Returns the options that match the search text. */
  filterOptions: (searchText: string, options: readonly SelectOption[]) => readonly SelectOption[];
  headerRenderer: (isOpen: boolean) => ReactNode;
  size?: SelectHeaderSize;
  disabled?: boolean;
};

export function SearchableSelect({
  options,
  selectedValue,
  onSelection,
  filterOptions,
  searchLabel,
  ...select
}: Props) {
  // Part of the key below, so crossing the size limit replaces the select. The old one closes as
  // it unmounts, instead of staying open in the wrong form. The search text survives, because it
  // is stored above the key.
  const { isResolutionForDrawer } = useResponsive();
  const [searchText, setSearchText] = useState('');
  const search = { label: searchLabel, searchText, onSearchTextChange: setSearchText };
  return (
    <ResponsiveSelect
      key={isResolutionForDrawer ? 'with-drawer' : 'with-select'}
      {...select}
      drawerTitle={select.title}
      drawerHeight={SelectDrawerHeight.FullScreen}
      options={filterOptions(searchText, options)}
      selectedValues={selectedValue === undefined ? [] : [selectedValue]}
      // The search may have filtered out the selected option.
      selectedLabel={options.find(({ value }) => value === selectedValue)?.label}
      onSelection={([value]) => value !== undefined && onSelection(value)}
      optionRenderer={({ option }) => <Option {...option} />}
      maxSelectItems={8}
      slotTop={<SearchInput {...search} />}
      drawerContent={(choose, onClose) => (
        <SearchDrawer
          {...select}
          {...{ search, options, filterOptions, onClose }}
          onSelection={(value) => choose([value])}
        />
      )}
    />
  );
}

type SearchDrawerProps = Pick<Props, 'title' | 'labels' | 'options' | 'filterOptions' | 'onSelection'> & {
  search: { label: string; searchText: string; onSearchTextChange: (text: string) => void };
  onClose: () => void;
};

/** Searchable list in the drawer, for narrow windows. */
function SearchDrawer({ title, labels, options, filterOptions, onSelection, search, onClose }: SearchDrawerProps) {
  // The drawer keeps the props from when it was opened, so it needs its own state for the search text.
  const [filter, setFilter] = useState(search.searchText);
  // The local state updates the visible rows. The outer state is what the next opening starts
  // from, since nothing here resets the search text when the drawer closes.
  const change = (text: string) => {
    setFilter(text);
    search.onSearchTextChange(text);
  };
  // Choosing a row needs no closing call here, because the onSelection passed in also closes the
  // drawer.
  return (
    <BottomDrawerPicker
      {...{ title, labels, onClose }}
      topSlot={<SearchInput {...search} onSearchTextChange={change} autoFocus={false} />}
      data={filterOptions(filter, options)}
      keyExtractor={({ value }) => value}
      renderItem={({ item }) => (
        <Pressable role="button" aria-label={item.label} onPress={() => onSelection(item.value)}>
          <Option {...item} />
        </Pressable>
      )}
    />
  );
}

/**
 * The height is fixed and the label is limited to one line, so a long label is cut off instead of
 * making its row taller than the others.
 */
function Option({ label, value }: SelectOption) {
  const { isResolutionForDrawer } = useResponsive();
  return (
    <View style={[styles.option, isResolutionForDrawer && styles.tallOption]}>
      <Text testID={value} size={TextSize.size14} numberOfLines={1}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  option: { height: 24, justifyContent: 'center', paddingLeft: GridBasis },
  tallOption: { height: 40, paddingLeft: 2 * GridBasis },
});
