import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox, GridBasis, useLocale, useShieldOnChange } from '~/design-system';
import { matchesInstrument } from './filterMatchers';
import { CategoryLabel } from './Section';
import { type FilterCategory, type FilterOption } from './SortFilterConfig';
import { TextButton } from './TextButton';

export type FilterInstrument = { id: string; name: string };

type Props = {
  category: FilterCategory;
  selected?: readonly string[];
  /** Additional options, which are shown when the user presses the link below the checkboxes. */
  instruments?: readonly FilterInstrument[];
  onToggle: (optionKey: string) => void;
};

const isPresetOption = (options: readonly FilterOption[], { id, name }: FilterInstrument) =>
  options.some(({ key }) => matchesInstrument({ id, instrument: id, instrumentDetails: { name } }, key));

/** Checkboxes for the options of a filter category. */
export function FilterOptions({ category, selected = [], instruments = [], onToggle }: Props) {
  const { lang, langOrKey } = useLocale();
  const [showsAll, setShowsAll] = useState(false);
  // The first additional checkbox appears where the link was, so an accidental second tap is ignored.
  useShieldOnChange(showsAll);
  const [initiallySelected] = useState(selected);
  const { options, labelKey, showAllLink, showAllLabelKey = 'show_all' } = category;
  const otherInstruments = showAllLink ? instruments.filter((instrument) => !isPresetOption(options, instrument)) : [];
  // Options that were selected when the form opened stay visible, so that the user can deselect and reselect them.
  const shownInstruments = otherInstruments.filter(({ id }) => showsAll || initiallySelected.includes(id));
  const rows = [
    ...options.map((option) => ({
      key: option.key,
      label: option.labelKey.includes('/') ? option.labelKey : langOrKey(option.labelKey),
    })),
    ...shownInstruments.map(({ id, name }) => ({ key: id, label: name })),
  ];
  return (
    <View role="group" aria-label={lang(labelKey)}>
      <CategoryLabel>{lang(labelKey)}</CategoryLabel>
      {rows.map(({ key, label }) => (
        <View key={key} style={styles.row}>
          <Checkbox label={label} value={selected.includes(key)} onChange={() => onToggle(key)} />
        </View>
      ))}
      {otherInstruments.length > shownInstruments.length && (
        <View style={styles.link}>
          <TextButton title={lang(showAllLabelKey)} onPress={() => setShowsAll(true)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 5.5 * GridBasis, justifyContent: 'center', paddingHorizontal: 2 * GridBasis },
  link: { alignItems: 'flex-start', paddingVertical: GridBasis / 2 },
});
