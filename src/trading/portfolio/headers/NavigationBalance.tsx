import { Pressable, StyleSheet, View } from 'react-native';
import { Text, TextSize, TextWeight, useLocale } from '~/design-system';
import { type MarginCallStatus } from '../../data/enumerations/conversions';
import { MarginCall } from './MarginCall';
import { useHeaderFontScale } from './useHeaderFontScale';

export type Balance = {
  netAssetValue: number;
  homeCurrency: string;
  /** Name of the account. */
  alias: string;
  marginCallStatus?: MarginCallStatus;
};

type Props = Balance & { isExpanded: boolean; onPress: () => void };

/** Button with the account's net asset value and name. Expands or collapses the other account values. */
export function NavigationBalance({
  netAssetValue,
  homeCurrency,
  alias,
  marginCallStatus,
  isExpanded,
  onPress,
}: Props) {
  const { lang, num } = useLocale();
  const maxFontScale = useHeaderFontScale();
  const value = num(netAssetValue, 2);
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onPress}
      style={({ pressed }) => [styles.balance, pressed && styles.pressed]}
    >
      <View style={styles.value}>
        {marginCallStatus && (
          <View style={styles.icon}>
            <MarginCall status={marginCallStatus} />
          </View>
        )}
        <Text size={TextSize.size18} weight={TextWeight.Bold} numberOfLines={1} maxFontSizeMultiplier={maxFontScale}>
          {marginCallStatus ? value : `${value} ${homeCurrency}`}
        </Text>
        {marginCallStatus && <View style={styles.icon} />}
      </View>
      <Text size={TextSize.size12} numberOfLines={1} maxFontSizeMultiplier={maxFontScale}>
        {`${lang('account_id')} ${alias}`}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  balance: { flexShrink: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  value: { flexDirection: 'row', alignItems: 'center' },
  // Width of the warning icon, and of an empty view on the other side that keeps the value centred.
  icon: { width: 20 },
});
