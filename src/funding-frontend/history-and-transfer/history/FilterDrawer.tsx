/*
 * Presents one or more filters as a single flat list of rows in a bottom drawer. Each press
 * changes a local copy of the selection, from which the rows take their check marks, and the
 * button at the bottom passes that copy to `onApply`. Closing the drawer in another way doesn't
 * call it. `selectFilterValue` decides how a press changes the selection.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps, useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
} from '~/design-system/funding';
import { BottomDrawerPicker, OptionWithCheckIcon } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { type Filter, type SelectedFilters, selectFilterValue } from './filters';

type Props = {
  title: string;
  /** Multiple filters are shown with headings. */
  filters: readonly Filter[];
  chosen: SelectedFilters;
  onApply: (chosen: SelectedFilters) => void;
  onClose: () => void;
};

/**
 * A row without `option` is the heading of its filter.
 */
type Row = { key: string; filter: Filter; option?: Filter['options'][number] };

/**
 * The prefix keeps the keys distinct even if two filters have an option with the same value. A
 * filter with three options gives four rows with a heading and three without.
 */
const getFilterRows = (filter: Filter, hasHeading: boolean): Row[] => [
  ...(hasHeading ? [{ key: filter.prefix, filter }] : []),
  ...filter.options.map((option) => ({ key: filter.prefix + option.value, filter, option })),
];

/** Drawer for selecting filters. They are applied only when the user confirms. */
export function FilterDrawer({ title, filters, chosen: applied, onApply, onClose }: Props) {
  const { lang } = useLocale();
  // Takes the applied filters only as the initial value, so a new `chosen` from the parent doesn't
  // overwrite presses that haven't been confirmed yet.
  const [chosen, setChosen] = useState(applied);
  // Besides the headings, this decides whether a filter's last value can be deselected and whether
  // the rows' test ids include the prefix.
  const hasHeadings = filters.length > 1;

  const renderRow = ({ key, filter, option }: Row) => {
    if (!option)
      return (
        <View>
          {filter !== filters[0] && <Divider />}
          <View style={styles.heading}>
            <Text size={TextSize.size10} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
              {lang(filter.heading)}
            </Text>
          </View>
        </View>
      );
    const label = lang(option.label);
    const isChecked = chosen[filter.name].includes(option.value);
    // If there is only one filter, its last value can't be deselected.
    const press = () =>
      setChosen((current) =>
        selectFilterValue(filter, current, option.value, hasHeadings ? undefined : current[filter.name]),
      );
    // The rows act as radio buttons or checkboxes, so the space bar has to work like a press.
    return (
      <Pressable
        {...getKeyPressProps(' ', press)}
        role={filter.single ? 'radio' : 'checkbox'}
        aria-label={label}
        aria-checked={isChecked}
        onPress={press}
      >
        <OptionWithCheckIcon
          label={label}
          isChecked={isChecked}
          iconType={filter.single ? 'radio' : 'box'}
          testID={`filter-${hasHeadings ? key : option.value}`}
        />
      </Pressable>
    );
  };
  return (
    <BottomDrawerPicker
      title={title}
      onClose={onClose}
      data={filters.flatMap((filter) => getFilterRows(filter, hasHeadings))}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => renderRow(item)}
      labels={{ cancel: commonMessages.cancel }}
      bottomSlot={
        <View style={styles.apply}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Large}
            title={lang(commonMessages.apply)}
            onPress={() => {
              // The handler already holds the selection of this render, so closing first doesn't
              // lose it.
              onClose();
              onApply(chosen);
            }}
            testID="drawer-apply"
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 2 * GridBasis, paddingTop: 2 * GridBasis, paddingBottom: GridBasis },
  apply: { margin: 2 * GridBasis },
});
