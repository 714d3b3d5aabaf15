/*
 * Shows the order types as a segmented control and translates between its positions and order
 * types. The parent holds the selection; a value that isn't among the options gives index -1, so
 * no option matches.
 */
import { StyleSheet, View } from 'react-native';
import { type MessageKey, OrderType, SegmentedControl, SegmentedControlSize, useLocale } from '~/design-system';
import { InfoButton } from './InfoButton';

type Props = {
  value?: OrderType;
  onChange: (orderType: OrderType) => void;
  /** If omitted, there is no information button. */
  onInfoButtonPress?: () => void;
  /** Order types and their labels, in display order. */
  orderTypes?: Partial<Record<OrderType, MessageKey>>;
};

/**
 * Used when the caller passes no types of its own.
 */
const marginOrderTypes: NonNullable<Props['orderTypes']> = {
  [OrderType.Market]: 'market',
  [OrderType.Limit]: 'limit',
  [OrderType.Stop]: 'stop',
};

export function OrderTypePicker({
  value = OrderType.Market,
  onChange,
  onInfoButtonPress,
  orderTypes = marginOrderTypes,
}: Props) {
  const { lang } = useLocale();
  // Object.entries keeps insertion order for string keys, which makes the record's order the
  // display order. Its keys are typed as plain strings, hence the cast.
  const options = Object.entries(orderTypes) as [OrderType, MessageKey][];
  return (
    <View style={styles.row}>
      <View style={styles.types}>
        <SegmentedControl
          aria-label={lang('order_type')}
          size={SegmentedControlSize.Small}
          options={options.map(([, text]) => lang(text))}
          selectedIndex={options.findIndex(([type]) => type === value)}
          onChange={(index) => {
            // An index outside the list yields undefined and is ignored.
            const option = options[index];
            if (option) onChange(option[0]);
          }}
        />
      </View>
      {onInfoButtonPress && <InfoButton onPress={onInfoButtonPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  types: { flex: 1 },
});
