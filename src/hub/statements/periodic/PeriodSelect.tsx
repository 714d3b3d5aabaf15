/*
 * Renders a captioned select for a single value, as a drawer or a dropdown depending on the screen
 * size. It keeps no state: the parent passes `value` and gets the new choice through `onChange`.
 * The select underneath works with lists of values, so the value is wrapped in an array on the way
 * in and the first element is unpacked on the way out.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { ScreenSize } from '~/page-kit';
import { type SelectOption } from '../../shell/selects/selectProps';
import { DrawerOrDropdownSelect } from '../../shell/selects/DrawerOrDropdownSelect';
import { type HubMessage } from '../../translations';

type Props = {
  title: HubMessage;
  options: readonly SelectOption[];
  value: string;
  onChange: (value: string) => void;
  /** Width relative to the other selects in the row. */
  flex?: number;
};

export function PeriodSelect({ title, options, value, onChange, flex = 1 }: Props) {
  const { lang } = useLocale();
  const caption = lang(title);
  // Falls back to the caption if `value` matches no option. The accessible name is then "Month:
  // Month", for example, instead of "Month: December".
  const chosen = options.find((option) => option.value === value)?.label ?? caption;
  return (
    <View style={[styles.column, { flex }]}>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {caption}
      </Text>
      <DrawerOrDropdownSelect
        drawerUpTo={ScreenSize.MEDIUM_SCREEN}
        aria-label={`${caption}: ${chosen}`}
        options={options}
        selectedValues={[value]}
        // In the dropdown, `next` is undefined if the user presses the selected option again.
        onSelection={([next]) => {
          if (next !== undefined) onChange(next);
        }}
        label={
          <Text size={TextSize.size14} variant={TextVariant.Secondary} numberOfLines={1}>
            {chosen}
          </Text>
        }
        headerText={caption}
        headerWidth="100%"
        closeOnSelect
        includeChevron
        moreVisible
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: GridBasis } });
