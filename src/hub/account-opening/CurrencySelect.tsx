/*
 * Shows the given currencies in a select and reports the choice to the parent, which holds the
 * current value. Each code serves as both label and value, so what the user sees is what
 * `onCurrencySelect` receives.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { ScreenSize } from '~/page-kit';
import { LabelText } from '../shell/LabelText';
import { DrawerOrDropdownSelect } from '../shell/selects/DrawerOrDropdownSelect';
import { hubMessages } from '../translations';

const currencyLabel = hubMessages.currency;
const { select, selectCurrency } = hubMessages;

type Props = {
  currency: string | null;
  currencyOptions: readonly string[];
  onCurrencySelect: (currency: string | null) => void;
};

/**
 * An empty selection becomes null through the default in `onSelection`, and a null `currency`
 * becomes an empty `selectedValues` list.
 */
export function CurrencySelect({ currency, currencyOptions, onCurrencySelect }: Props) {
  const { lang } = useLocale();
  const { colors, zone } = useTheme();
  const isNarrow = zone.layout.width <= ScreenSize.SMALL_SCREEN;
  // Without a currency, the prompt is `select` up to the small-screen width and `selectCurrency`
  // above it. The same text feeds the visible label and `aria-label`.
  const shown = currency ?? lang(isNarrow ? select : selectCurrency);
  return (
    <View style={styles.field}>
      <LabelText message={currencyLabel} />
      <DrawerOrDropdownSelect
        drawerUpTo={ScreenSize.SMALL_SCREEN}
        aria-label={`${lang(currencyLabel)}: ${shown}`}
        options={currencyOptions.map((code) => ({ label: code, value: code }))}
        selectedValues={currency ? [currency] : []}
        onSelection={([code = null]) => onCurrencySelect(code)}
        label={
          <Text size={TextSize.size16} variant={TextVariant.Secondary} numberOfLines={1}>
            {shown}
          </Text>
        }
        headerText={lang(currencyLabel)}
        headerWidth="100%"
        color={colors.fieldSecondary}
        borderColor={colors.borderPrimary}
        closeOnSelect
        moreVisible
        includeChevron
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { zIndex: 2 } });
