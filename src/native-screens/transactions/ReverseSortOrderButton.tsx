/*
 * Draws a small bordered button with a down arrow and an up arrow side by side. It keeps no state
 * of its own: the current order comes in through the props, and a press only calls `onPress`. The
 * highlighted arrow therefore changes once the parent passes the other order.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, IconName, useLocale, useTheme } from '~/design-system/older';
import { getPressedProps } from '~/platform/getPressedProps';
import { TransactionsSortOrder } from './compareByProperty';

type Props = { sortOrder: TransactionsSortOrder; onPress: () => void };

/** Button that reverses the sort order. The arrow for the current order is highlighted. */
export function ReverseSortOrderButton({ sortOrder, onPress }: Props) {
  const { colors } = useTheme();
  const { lang } = useLocale();
  // With `Descending`, the down arrow gets `fontPrimary` and the up arrow `fontSecondary`;
  // `Ascending` swaps the two.
  const getArrowColor = (order: TransactionsSortOrder) =>
    order === sortOrder ? colors.fontPrimary : colors.fontSecondary;
  return (
    <Pressable
      role="button"
      aria-label={lang('reverse_order')}
      {...getPressedProps(sortOrder === TransactionsSortOrder.Ascending)}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, { borderColor: colors.backgroundTertiary, backgroundColor: colors.backgroundSecondary }]}
    >
      <View style={styles.arrow}>
        <Icon name={IconName.DownArrow} size={16} color={getArrowColor(TransactionsSortOrder.Descending)} />
      </View>
      <View style={styles.arrow}>
        <Icon name={IconName.UpArrow} size={16} color={getArrowColor(TransactionsSortOrder.Ascending)} />
      </View>
    </Pressable>
  );
}

/**
 * The negative margins pull the arrows together: each 16-pixel icon takes up 16 - 2 * 3 = 10
 * pixels, so both fit in the button's width of 28.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    marginTop: 5,
    marginLeft: 16,
    borderWidth: 1,
    borderRadius: 4,
  },
  arrow: { marginHorizontal: -3 },
});
