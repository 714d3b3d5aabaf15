import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize } from '~/design-system/funding';
import { OptionWithCheckIcon, ResponsiveSelect, useResponsive } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { FilterDrawer } from './FilterDrawer';
import { type Filter, filters, type SelectedFilters, toggleFilterValue } from './filters';
import { LabelledFilter } from './LabelledFilter';

type Props = { chosen: SelectedFilters; onApply: (chosen: SelectedFilters) => void };

const filterSelects = [
  { filter: filters.types, testID: 'transaction-types', zIndex: 3 },
  { filter: filters.period, testID: 'period-of-time', zIndex: 1 },
  { filter: filters.statuses, testID: 'transaction-statuses', zIndex: 1 },
];

/** Separate select for each filter. */
export function WideFilters(props: Props) {
  const { lang } = useLocale();
  const { isMediumOrLess, isResolutionForDrawer } = useResponsive();
  return filterSelects.map(({ filter, testID, zIndex }) => (
    <LabelledFilter
      // Remounts the select when the layout changes, because an open list can't turn into a drawer.
      key={`${isResolutionForDrawer ? 'mobile' : 'web'}-${filter.name}`}
      title={lang(filter.title)}
      width={isMediumOrLess ? '49%' : '21%'}
      zIndex={zIndex}
    >
      <FilterSelect {...props} filter={filter} testID={testID} />
    </LabelledFilter>
  ));
}

function FilterSelect({ filter, chosen, onApply, testID }: Props & { filter: Filter; testID: string }) {
  const { lang } = useLocale();
  const { isResolutionForDrawer } = useResponsive();
  const { name, single = false } = filter;
  const title = lang(filter.title);
  const values = chosen[name];
  const options = filter.options.map(({ value, label }) => ({ value, label: lang(label) }));

  const choose = (next: readonly string[]) => onApply({ ...chosen, [name]: next });
  /** The select reports all selected options, so the option that was pressed is the one that was added or removed. */
  const toggle = (ticked: string[]) => {
    const pressed = options.find(({ value }) => ticked.includes(value) !== values.includes(value));
    const next = pressed ? toggleFilterValue(values, pressed.value, values) : values;
    if (next !== values) choose(next);
  };
  return (
    <ResponsiveSelect
      aria-label={title}
      options={options}
      selectedValues={values}
      multiSelect={!single}
      closeOnSelect={single}
      maxSelectItems={options.length}
      onSelection={single ? ([value]) => value !== values[0] && choose([value!]) : toggle}
      drawerTitle={title}
      labels={{ cancel: commonMessages.cancel }}
      optionRenderer={({ option: { label, value }, isChecked }) => (
        <OptionWithCheckIcon
          label={label}
          isChecked={isChecked}
          iconType={single ? (isResolutionForDrawer ? 'radio' : 'tick') : 'box'}
          testID={`filter-${value}`}
        />
      )}
      drawerContent={
        single
          ? undefined
          : (_choose, close) => (
              <FilterDrawer title={title} filters={[filter]} chosen={chosen} onClose={close} onApply={onApply} />
            )
      }
      headerRenderer={(isOpen) => (
        <View testID={testID} style={styles.header}>
          <Text size={TextSize.size14} numberOfLines={1} style={styles.value}>
            {options.find(({ value }) => value === values[0])?.label}
            {values.length > 1 && `, +${values.length - 1}`}
          </Text>
          <Icon name={isOpen ? IconName.ChevronUp : IconName.ChevronDown} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: GridBasis, paddingHorizontal: 1.5 * GridBasis },
  value: { flex: 1 },
});
