/*
 * Draws one sort field as a radio option that also shows the sort direction while it is selected.
 * It holds no state: it reports presses through `onPress`, and the form's reducer decides whether
 * a press selects the field or reverses the order.
 */
import { StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  IconName,
  IconSize,
  SortDirection,
  Text,
  TextSize,
  TextVariant,
  useLocale,
  useTheme,
} from '~/design-system';
import { RadioOption } from '../../components/RadioOption';

/**
 * `direction` belongs to the whole list, so unselected rows receive it too, but don't show it.
 */
type Props = { label: string; isSelected: boolean; direction: SortDirection; onPress: () => void };

/** Option for sorting a list by a field. Pressing the selected option reverses the order. */
export function SortOptionRow({ label, isSelected, direction, onPress }: Props) {
  const { lang } = useLocale();
  const { interactivePrimary, interactiveTertiary } = useTheme().colors;
  const isAscending = direction === SortDirection.Ascending;
  return (
    <RadioOption
      isSelected={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        isSelected && { backgroundColor: interactiveTertiary },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.texts}>
        <Text size={TextSize.size15}>{label}</Text>
        {isSelected && (
          <Text size={TextSize.size11} variant={TextVariant.Secondary}>
            {`${lang(isAscending ? 'sorted_ascending' : 'sorted_descending')} · ${lang('tap_to_flip')}`}
          </Text>
        )}
      </View>
      {isSelected && (
        <Icon
          name={isAscending ? IconName.SortDownUp : IconName.SortUpDown}
          size={IconSize.Medium}
          color={interactivePrimary}
        />
      )}
    </RadioOption>
  );
}

/**
 * `minHeight` instead of a fixed height lets the row grow when the second line of text appears or
 * the user's font is larger.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 6 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingVertical: GridBasis,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.7 },
});
