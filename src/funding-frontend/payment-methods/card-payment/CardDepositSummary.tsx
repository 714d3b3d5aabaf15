/*
 * Builds the rows for the shared `Summary` of a card deposit, both before and after it goes
 * through: destination account, payment method and processing time. Name, account ID and currency
 * come from the deposit state, while amount and card are passed in by the caller. `done` switches
 * the heading and is handed on to `Summary`. `isInDialog` changes just the badge color and the
 * card mask.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Text, TextSize } from '~/design-system/funding';
import { BadgeType } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { Summary } from '../../flow/Summary';
import { message } from '../../translations';
import { CreditCardVendor } from '../../ui-kit/card-brands/CreditCardVendor';
import { type DepositState } from '../state/depositState';
import { DestinationAccountName } from '../steps/DestinationAccountName';
import { getDestinationAccount } from '../steps/DepositStepProps';

/**
 * Both fields are optional, because the number is left out of the row when `lastFour` is missing
 * or empty. An object without either still counts as a card, so the "new card" text appears just
 * when `card` itself is absent.
 */
export type PaidCard = { brand?: string; lastFour?: string };

type Props = {
  state: DepositState;
  amount?: number;
  /** Omitted if the card is entered later. */
  card?: PaidCard;
  done?: boolean;
  /** Whether the summary is in a dialog. If so, the card number is masked and the account badge is always green. */
  isInDialog?: boolean;
};

/** Summary of a card deposit. */
export function CardDepositSummary({ state, amount = 0, card, done = false, isInDialog = false }: Props) {
  const { lang } = useLocale();
  const { name, display_account_id: number, currency } = getDestinationAccount(state);
  return (
    <Summary
      heading={lang(message(done ? 'deposit.summary.deposit.confirmed' : 'deposit.summary.confirm.deposit'))}
      amount={amount}
      currency={currency}
      done={done}
      rows={[
        {
          label: lang(commonMessages.depositTo),
          value: <DestinationAccountName name={name} badgeType={isInDialog ? BadgeType.Green : undefined} />,
          note: number,
        },
        {
          label: lang(message('deposit.summary.payment.method')),
          value: card ? (
            <CardBrandAndNumber {...card} mask={isInDialog ? '******' : ''} />
          ) : (
            lang(message('deposit.newCard'))
          ),
        },
        { label: lang(commonMessages.processingTime), value: lang(message('deposit.summary.instant')) },
      ]}
    />
  );
}

/**
 * With the mask for dialogs, '1234' becomes '******1234'; elsewhere the mask is empty and the
 * digits stand alone. `!!` turns an empty `lastFour` into false, so that no bare string ends up in
 * the `View`, where React Native expects text to be inside a `Text`.
 */
const CardBrandAndNumber = ({ brand, lastFour, mask }: PaidCard & { mask: string }) => (
  <View style={styles.card}>
    <CreditCardVendor vendor={brand} />
    {!!lastFour && <Text size={TextSize.size14}>{mask + lastFour}</Text>}
  </View>
);

const styles = StyleSheet.create({ card: { flexDirection: 'row', alignItems: 'center', gap: GridBasis } });
