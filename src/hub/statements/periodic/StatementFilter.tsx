import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, Text, TextSize, TextVariant } from '~/design-system/hub';
import { OptionWithCheckIcon, ScreenSize, useResponsive } from '~/page-kit';
import { DrawerOrDropdownSelect } from '../../shell/selects/DrawerOrDropdownSelect';
import { hubMessages } from '../../translations';
import { generatePeriodTypeOptions } from '../periods/periodOptions';
import { PeriodType } from '../requests/statement';
import { statementMessages } from '../statementMessages';

/** Option for all types, which can't be combined with others. */
const ALL = '';
const types = Object.values(PeriodType);

/**
 * Normalises the selected options. Returns only `ALL` if it was selected last, or if all or none of the types are
 * selected.
 */
export function processSelection(values: readonly string[]): readonly string[] {
  const chosen = values.filter((value) => value !== ALL);
  const isAll = chosen.length === 0 || chosen.length === types.length || values.at(-1) === ALL;
  return isAll ? [ALL] : chosen;
}

type Props = {
  /** Active filter. An empty list includes all types. */
  applied: readonly PeriodType[];
  onFilterChange: (types: PeriodType[]) => void;
};

/** Filters the statements by type. Applied when the dropdown closes or, in the drawer, when the user confirms. */
export function StatementFilter({ applied, onFilterChange }: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const [ticked, setTicked] = useState<readonly string[]>();
  const selected = ticked ?? (applied.length > 0 ? applied : [ALL]);
  const options = [{ label: 'All', value: ALL }, ...generatePeriodTypeOptions(types, lang)];
  const labels = selected.map((value) => options.find((option) => option.value === value)!.label);
  const text = lang(statementMessages.list.filterLabel, { filters: labels.join(', ') });

  const apply = () => {
    setTicked(undefined);
    onFilterChange(selected.filter((value) => value !== ALL) as PeriodType[]);
  };
  return (
    <DrawerOrDropdownSelect
      drawerUpTo={ScreenSize.LARGE_SCREEN}
      aria-label={text}
      options={options}
      selectedValues={selected}
      onOptionChange={(values) => setTicked(processSelection(values))}
      onMenuClose={apply}
      onCancel={() => setTicked(undefined)}
      optionRenderer={({ option, isChecked }) => (
        <OptionWithCheckIcon iconType="box" label={option.label} isChecked={isChecked} />
      )}
      label={
        <Text size={TextSize.size14} variant={TextVariant.Secondary} numberOfLines={1}>
          {text}
        </Text>
      }
      headerText={text}
      headerWidth="100%"
      footerContainer={(confirm) => (
        <View style={[styles.footer, !isSmallOrLess && styles.narrowFooter]}>
          <Button
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(hubMessages.buttonLabels.show)}
            onPress={confirm}
          />
        </View>
      )}
      multiselect
      includeChevron
    />
  );
}

const styles = StyleSheet.create({
  footer: { padding: 20 },
  // Leaves 220 pixels for the button.
  narrowFooter: { width: 260, alignSelf: 'center' },
});
