/*
 * Lays out the currency select and, if the division's configuration enables leverage, a disabled
 * leverage field beside it. The parent owns both values: a choice of currency goes back through
 * `onCurrencySelect`, while the leverage comes in as a string and is shown without a way to change
 * it. With both fields present, they share the row's width equally.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize, TextVariant, useTheme } from '~/design-system/hub';
import { ScreenSize } from '~/page-kit';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { LabelText } from '../shell/LabelText';
import { DrawerOrDropdownSelect } from '../shell/selects/DrawerOrDropdownSelect';
import { hubMessages } from '../translations';
import { supportedCreateAccountCurrencies } from './createAccountRequest';
import { CurrencySelect } from './CurrencySelect';

const leverageLabel = hubMessages.accounts.table.columns.leverage;

type Props = {
  /**
   * Null means that no currency is selected.
   */
  currency: string | null;
  /** "0" if unknown. */
  leverage: string;
  onCurrencySelect: (currency: string | null) => void;
};

export function CurrencyAndLeverageSection({ currency, leverage, onCurrencySelect }: Props) {
  // A context without a value, or a configuration without `leverage`, counts as disabled, and the
  // currency field then takes the full row.
  const hasLeverage = !!useDivisionConfigContext()?.leverage?.isEnabled;
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <CurrencySelect
          currency={currency}
          currencyOptions={supportedCreateAccountCurrencies}
          onCurrencySelect={onCurrencySelect}
        />
      </View>
      {hasLeverage && <LeverageField leverage={leverage} />}
    </View>
  );
}

/** Read-only, because the leverage is derived from the user's existing accounts. */
function LeverageField({ leverage }: { leverage: string }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // `Number` turns "0" into 0 and text that isn't numeric into NaN. Both are falsy and show as
  // "-", while "30" becomes "30:1".
  const label = Number(leverage) ? `${leverage}:1` : '-';
  return (
    <View style={styles.field}>
      <LabelText message={leverageLabel} />
      <DrawerOrDropdownSelect
        drawerUpTo={ScreenSize.SMALL_SCREEN}
        aria-label={`${lang(leverageLabel)}: ${label}`}
        options={[{ label, value: leverage }]}
        selectedValues={[leverage]}
        label={
          <Text size={TextSize.size16} variant={TextVariant.Secondary}>
            {label}
          </Text>
        }
        headerText={lang(leverageLabel)}
        headerWidth="100%"
        color={colors.searchBackground}
        closeOnSelect
        moreVisible
        disabled
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the fields aligned if one of the labels wraps.
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 2 * GridBasis, zIndex: 8, marginBottom: 2 * GridBasis },
  field: { flex: 1 },
});
