/*
 * Shows the range of visible rows and a button that opens a list of page sizes. Pressing the
 * button toggles isOpen, which goes to useSelect together with the options and the current choice;
 * its callbacks close the list and report a new size to the parent. The choice is local state,
 * whereas the range is calculated from the props, so the label can change before the range does. A
 * theme trait decides how these parts are arranged.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getHitSlop } from '../../controls/getHitSlop';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { IconSize } from '../../foundations/icons/IconSize';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { ThemeZone } from '../../foundations/theme/zones';
import { SelectSize, SelectVariant } from '../../overlays/select/enumerations';
import { useSelect } from '../../overlays/select/useSelect';

export interface CounterProps {
  currentPage: number;
  itemCount: number;
  rowsPerPage: number;
  onSelection: (rows: number) => void;
}

/**
 * The selection holds strings like these values, so the number of rows is converted with String on
 * the way in and Number on the way out.
 */
const options = ['6', '10', '20', '50', '100'].map((rows) => ({ value: rows, label: rows }));

/** Shows which rows are visible, and lets the user set the number of rows per page. */
export function Counter({ currentPage, itemCount, rowsPerPage, onSelection }: CounterProps) {
  const { colors, traits, zone } = useTheme();
  const { lang } = useLocale();
  // The property is read on the first render only. After that, the choice changes through
  // onChange.
  const [selected, setSelected] = useState([String(rowsPerPage)]);
  const [isOpen, setIsOpen] = useState(false);
  // Refers to the empty view at the button's right edge. That view sets collapsable to false
  // because Android may otherwise remove a view that draws nothing, and the ref would have no
  // native view to measure.
  const listAnchor = useRef<View>(null);

  // An empty selection gives an empty text instead of undefined.
  const [amount = ''] = selected;
  const isOlder = traits.pagination.hasSeparateCounter;
  const isWide = zone.layout.width >= ThemeZone.sizes.xLarge;
  const label = lang('rows_per_page', { amount });
  useSelect({
    isOpen,
    viewRef: listAnchor,
    options,
    value: selected,
    size: SelectSize.Small,
    variant: SelectVariant.Primary,
    drawerTitle: label,
    // Receives the selected values as an array. For ['20'], the label shows 20 at once and the
    // parent gets the number 20.
    onChange: (rows) => {
      setIsOpen(false);
      setSelected(rows);
      onSelection(Number(rows[0]));
    },
    onClose: () => setIsOpen(false),
  });

  const text = { size: isOlder ? TextSize.size10 : TextSize.size14, variant: TextVariant.Secondary };
  // For page 5 with 10 rows per page and 45 rows, the first row is 4 * 10 + 1 = 41, and the last
  // is 45 because 50 exceeds the number of rows.
  const range = (
    <Text {...text}>
      {lang('pagination_entries_range', {
        firstItemOnPage: (currentPage - 1) * rowsPerPage + 1,
        lastItemOnPage: Math.min(currentPage * rowsPerPage, itemCount),
        itemCount,
      })}
    </Text>
  );
  // The older arrangement starts with the range and puts the whole label on the button. Otherwise
  // the label stands before the button, which shows just the amount, so the aria-label joins the
  // two for screen readers, as in "Rows per page: 10".
  return (
    <View style={isOlder ? [styles.older, isWide && styles.olderHalf] : styles.counter}>
      {isOlder && range}
      <View style={styles.selector}>
        {!isOlder && <Text {...text}>{label}</Text>}
        <Pressable
          role="button"
          aria-label={isOlder ? label : `${label} ${amount}`}
          aria-haspopup="listbox"
          aria-expanded={isOpen}
          hitSlop={getHitSlop(32)}
          onPress={() => setIsOpen(!isOpen)}
          style={({ pressed }) => [
            styles.value,
            !isOlder && [styles.box, { backgroundColor: colors.fieldPrimary }],
            pressed && styles.pressed,
          ]}
        >
          <Text {...text}>{isOlder ? label : amount}</Text>
          <Icon
            name={isOpen ? IconName.ChevronUp : IconName.ChevronDown}
            size={IconSize.Small}
            color={colors.iconDarkInversed}
          />
          <View ref={listAnchor} collapsable={false} style={styles.listAnchor} />
        </Pressable>
      </View>
      {!isOlder && range}
    </View>
  );
}

/**
 * listAnchor is positioned absolutely, so it adds neither width nor a gap to the button's row. Its
 * top of 16 is the middle of the box, which is 32 high.
 */
const styles = StyleSheet.create({
  counter: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 20 },
  older: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: GridBasis },
  olderHalf: { width: '50%', paddingLeft: 3 * GridBasis },
  selector: { flexDirection: 'row', alignItems: 'center' },
  value: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  box: { height: 32, padding: 8, borderRadius: 4, marginLeft: 8 },
  pressed: { opacity: 0.5 },
  listAnchor: { position: 'absolute', right: 0, top: 16, width: 60 },
});
