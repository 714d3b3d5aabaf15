/*
 * Connects the shared card verification to the withdrawal state. Created profiles are always
 * stored, but the user returns to the card details only if the card is confirmed or the method
 * doesn't wait for confirmation. Going back keeps the state's profiles as they are, because that
 * action has no payload.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { VerifyCard } from '../../bank-accounts/card-profiles/VerifyCard';
import { FeatureType } from '../../bank-accounts/records/featureTypes';
import { useChangeVisiblity } from '../../core/ui/ChangeVisibilityProvider';
import { useHostCardScanResult } from '../../flow/useHostCardScanResult';
import { withdrawalMethod } from '../methods/withdrawalMethods';
import { getWithdrawalDraft, type WithdrawalStepProps } from '../state/withdrawalState';
import { useWithdrawalConfig } from '../WithdrawalConfig';

/** Step in which users verify that the card is theirs. */
export function VerifyCardStep({ state, dispatch }: WithdrawalStepProps) {
  const { method, cardProfiles } = getWithdrawalDraft(state);
  // Requires a method with a `cards` configuration. Only `braintree` sets these two flags; for the
  // other card methods, cancelling resets the payment.
  const { staysUntilConfirmed, cancelKeepsParameters } = withdrawalMethod(method.method).cards!;
  // Without a provider above this step, the context default applies: not in app mode, and no
  // scanner.
  const { isHalvixMode, onCardScan } = useWithdrawalConfig();
  const { cardScanResult } = useHostCardScanResult();
  const changeVisibility = useChangeVisiblity();
  return (
    <View style={styles.page}>
      <VerifyCard
        feature={FeatureType.Withdrawal}
        isNative={isHalvixMode}
        cardProfiles={cardProfiles ?? undefined}
        cardScanResult={cardScanResult}
        onCardScan={onCardScan}
        changeVisibility={changeVisibility}
        cardProfileCreated={(profiles, isConfirmed) =>
          isConfirmed || !staysUntilConfirmed
            ? dispatch({ type: 'SHOW_CARD_DETAILS', payload: { cardProfiles: profiles } })
            : dispatch({ type: 'SET_CHOICE', payload: { cardProfiles: profiles } })
        }
        goBack={() => dispatch({ type: 'SHOW_CARD_DETAILS' })}
        cancel={() => dispatch({ type: cancelKeepsParameters ? 'GO_TO_INIT_PARAMS' : 'RESET_PAYMENT' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
