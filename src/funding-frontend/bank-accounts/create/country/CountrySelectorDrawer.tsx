/*
 * Shows country options in a bottom drawer with a search field above them. Typed text goes two
 * ways: into local state, which filters the list, and to the caller.
 */
import { type ReactNode, useState } from 'react';
import { Pressable } from 'react-native';
import { commonMessages } from '../../../core/locales/commonMessages';
import { BottomDrawerPicker } from '../../../ui-kit/select/BottomDrawerPicker';
import { type SelectOption } from '../../../ui-kit/select/DrawerSelectContent';
import { getOptions } from './countryOptions';
import { SearchInput } from './SearchInput';

type Props = {
  title: string;
  options: readonly SelectOption[];
  /**
   * Takes an array, but pressing an option passes exactly one value.
   */
  onSelection: (values: string[]) => void;
  onClose: () => void;
  renderOption: (option: SelectOption) => ReactNode;
  /**
   * Also the initial filter. State reads it only on mount, so later changes by the caller don't
   * filter the list.
   */
  searchTextValue: string;
  onSearchTextValueChange: (text: string) => void;
};

/** The countries as a narrow screen shows them. */
export function CountrySelectorDrawer({
  title,
  options,
  onSelection,
  onClose,
  renderOption,
  searchTextValue,
  onSearchTextValueChange,
}: Props) {
  // The drawer keeps what it was opened with, so it filters by a text of its own.
  const [filter, setFilter] = useState(searchTextValue);
  // Both calls are needed: the first updates the list, the second keeps the caller's text in step.
  const search = (text: string) => {
    setFilter(text);
    onSearchTextValueChange(text);
  };
  return (
    <BottomDrawerPicker
      title={title}
      onClose={onClose}
      labels={{ cancel: commonMessages.cancel }}
      topSlot={<SearchInput searchText={searchTextValue} onSearchTextChange={search} autoFocus={false} />}
      data={getOptions(filter, options)}
      keyExtractor={({ value }) => value}
      renderItem={({ item }) => (
        <Pressable role="button" aria-label={item.label} onPress={() => onSelection([item.value])}>
          {renderOption(item)}
        </Pressable>
      )}
    />
  );
}
