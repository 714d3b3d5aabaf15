/*
 * Loads the saved cards and the remaining contribution together, then shows the amount field, the
 * card selector and a button to go on. The parent owns the amount and the selected card and gets
 * changes through callbacks, so this form holds no input of its own. The processor's client and
 * card filter are passed in, which lets several processors share the form. Until the data has
 * arrived, a loading page or an offer to retry takes its place.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { InstantMessage } from '../../core/notifications/InstantMessage';
import { InstantMessageType } from '../../core/notifications/instantMessages';
import { LoadingPage } from '../../core/pages/LoadingPage';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { BackButton } from '../../ui-kit/BackButton';
import { CardAmountField, isCardAmountValid } from '../card-payment/CardAmountField';
import { type SavedCard } from '../card-payment/SavedCard';
import { useLoadCardData } from '../card-payment/useLoadCardData';
import { ContinueButton } from '../steps/ContinueButton';
import { type DepositStepProps, getDestinationAccount } from '../steps/DepositStepProps';
import { CardSelector } from './CardSelector';
import { useDepositStepNavigation } from './useDepositStepNavigation';

/**
 * Either method may resolve to undefined. The form then has no data and stays on the loading page;
 * to get the offer to retry, the promise has to reject.
 */
type CardProcessorClient = {
  getCards: () => Promise<SavedCard[] | undefined>;
  getRemainingContribution: () => Promise<number | undefined>;
};

type Props = Pick<DepositStepProps, 'state' | 'depositLimit'> & {
  method: 'spreedly' | 'nuvei';
  client: CardProcessorClient;
  /** Returns the saved cards that can be used for the currency. */
  filterCards: (cards: readonly SavedCard[], currency: string) => SavedCard[];
  amount?: number;
  /**
   * Null means that no saved card is selected. This doesn't block the "Continue" button, which
   * depends on the amount alone.
   */
  card: SavedCard | null;
  onAmountChange: (amount?: number) => void;
  onCardSelect: (card: SavedCard | null) => void;
  /**
   * Renders the action required before the deposit can continue. If it returns undefined, the "Continue" button is
   * shown.
   */
  renderRequiredAction?: (isAmountValid: boolean) => ReactNode;
  onContinue: () => void;
};

/** First step of a card deposit, with the amount and the card. */
export function CardDepositForm({ state, depositLimit, method, client, filterCards, amount, card, ...form }: Props) {
  const { goBack, hasAppBackButton } = useDepositStepNavigation();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const account = getDestinationAccount(state);
  const { data, failed, retry } = useLoadCardData(async () => {
    // Both requests run at the same time, and if one of them rejects, the whole load fails.
    const [cards, remaining] = await Promise.all([client.getCards(), client.getRemainingContribution()]);
    // Compares with undefined because a remaining contribution of 0 is a valid answer; a plain
    // truthiness check would leave the user on the loading page.
    return cards && remaining !== undefined ? { cards: filterCards(cards, account.currency), remaining } : undefined;
  }, []);
  // Created before the early returns, so that the user can also leave the step when loading has
  // failed. It is omitted if the app has its own back button or the deposit is a single step.
  const back = !hasAppBackButton && !isOneStep && <BackButton onPress={goBack} />;
  if (failed)
    return (
      <View style={styles.step}>
        <LoadFailed onRetry={retry} />
        {back}
      </View>
    );
  if (!data) return <LoadingPage />;
  // Needs the loaded limit, so it can't be calculated before the check for missing data.
  const isValid = isCardAmountValid(amount, data.remaining);
  // The required action learns whether the amount is valid and replaces the "Continue" button.
  // Because of `??`, null brings the button back just like undefined does, whereas false would
  // leave the form with neither.
  return (
    <View style={styles.step}>
      <CardAmountField
        state={state}
        depositLimit={depositLimit}
        method={method}
        amount={amount}
        remainingContribution={data.remaining}
        onChange={form.onAmountChange}
      />
      <CardSelector cards={data.cards} selected={card} onSelect={form.onCardSelect} />
      <InstantMessage
        type={InstantMessageType.DEPOSIT}
        account={account}
        paymentMethod={state.depositDetails.selectedPaymentMethod}
      />
      {form.renderRequiredAction?.(isValid) ?? <ContinueButton disabled={!isValid} onPress={form.onContinue} />}
      {back}
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: 2 * GridBasis, padding: 2 * GridBasis } });
