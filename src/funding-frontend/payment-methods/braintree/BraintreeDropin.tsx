/*
 * Collects a card through Braintree's frame and hands it on in the form that the deposit state
 * stores. A card first has to match a confirmed card profile, if profiles are present; otherwise
 * the parent is told to start verification. A card that arrives while the amount is invalid is
 * held locally until the user has corrected the amount.
 */
import { useState } from 'react';
import { Text } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { CardDetailsFrame, type ProcessedCard } from '~/platform/cardProcessor';
import { useDivisionConfig } from '../../core/user/DivisionConfigProvider';
import { hasConfirmedCardProfile } from '../card-payment/cardRules';
import { useCardProcessorLocale } from '../card-payment/useCardProcessorLocale';
import { useDepositConfig } from '../DepositConfig';
import { type CreditCardPaymentState } from '../state/creditCardPayment';
import { type DepositState } from '../state/depositState';
import { ContinueButton } from '../steps/ContinueButton';
import { getDestinationAccount } from '../steps/DepositStepProps';

type Props = {
  state: DepositState;
  isAmountNotValid: boolean;
  onSubmit: (card: Pick<CreditCardPaymentState, 'cardDetails' | 'nonce' | 'deviceData'>) => void;
  /** Called if the card has to be verified first. */
  onVerificationFailed: () => void;
  on3DsFailedOrCancel: () => void;
};

/** Braintree's card form. In the app, the host shows it on a separate page. */
export function BraintreeDropin({ state, isAmountNotValid, onSubmit, onVerificationFailed, ...props }: Props) {
  const { isHalvixMode } = useDepositConfig();
  const holderRequired = useDivisionConfig()?.paymentMethods?.creditCard?.cardholderNameRequired;
  const locale = useCardProcessorLocale();
  const [hasFailed, setHasFailed] = useState(false);
  /** Card that was entered while the amount was invalid. The user has to press "Continue" to submit it. */
  const [pendingCard, setPendingCard] = useState<ProcessedCard>();
  const { token, amount, cardProfiles } = state.creditCardPayment;
  const { currency } = getDestinationAccount(state);

  // Renames the processor's fields to those of the deposit state. `card` keeps the rest, including
  // the token, and `lastFour` is added back for the comparison with the profiles.
  const submit = ({ brand: cardType, lastFour, expiryMonth, expiryYear, deviceData, ...card }: ProcessedCard) => {
    // Runs before onSubmit, so a card without a confirmed profile never reaches the confirmation
    // step. Null or undefined profiles skip the check, but an empty array doesn't.
    if (cardProfiles && !hasConfirmedCardProfile({ ...card, lastFour }, cardProfiles)) return onVerificationFailed();
    const cardDetails = { cardType, lastFour, expirationMonth: expiryMonth, expirationYear: expiryYear };
    return onSubmit({ cardDetails, nonce: card.token, deviceData: deviceData ?? null });
  };
  if (isHalvixMode) return <Text>Braintree</Text>;
  // Clearing the flag mounts a new frame with the same token.
  if (hasFailed || !token) return <LoadFailed onRetry={() => setHasFailed(false)} />;
  if (pendingCard) return <ContinueButton disabled={isAmountNotValid} onPress={() => submit(pendingCard)} />;
  // The frame gets null instead of an invalid amount, but stays usable, which is why a card can
  // arrive before the amount is valid.
  return (
    <CardDetailsFrame
      processor="braintree"
      session={token}
      amount={isAmountNotValid ? null : amount}
      locale={locale}
      holderRequired={holderRequired}
      threeDSecure={state.depositDetails.allPaymentMethods?.braintree?.[currency]?.require_3ds}
      onResult={(result) => {
        // The test for `card` ignores other kinds of result and narrows the type, so the two
        // branches after it can treat the result as a processed card.
        if (result.kind === 'secureFailed') props.on3DsFailedOrCancel();
        else if (result.kind === 'loadFailed') setHasFailed(true);
        else if (result.kind !== 'card') return;
        else if (isAmountNotValid) setPendingCard(result);
        else submit(result);
      }}
    />
  );
}
