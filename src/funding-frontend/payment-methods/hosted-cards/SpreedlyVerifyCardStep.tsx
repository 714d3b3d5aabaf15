/*
 * Wraps `VerifyCard` as the verification step of a Spreedly deposit. It passes in the profiles and
 * scan result from the deposit state, stores new profiles there and goes on to confirmation once
 * they verify the chosen card. Going back returns to the form, while cancelling restarts the
 * deposit.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { VerifyCard } from '../../bank-accounts/card-profiles/VerifyCard';
import { FeatureType } from '../../bank-accounts/records/featureTypes';
import { useChangeVisiblity } from '../../core/ui/ChangeVisibilityProvider';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { getConfirmDepositAction, isCardVerified } from './spreedlyRules';
import { useDepositStepNavigation } from './useDepositStepNavigation';

/** Step for verifying the card. In the app, the host's card scanner is used. */
export function SpreedlyVerifyCardStep({ state: { spreedlyPayment: payment } }: DepositStepProps) {
  const { isHalvixWebMode, onCardScan } = useDepositConfig();
  const { sendAction, restart } = useDepositStepNavigation();
  const changeVisibility = useChangeVisiblity();
  return (
    <View style={styles.page}>
      <VerifyCard
        feature={FeatureType.Deposit}
        isNative={isHalvixWebMode}
        cardProfiles={payment.cardProfiles ?? undefined}
        cardScanResult={payment.cardScanResult}
        onCardScan={onCardScan}
        changeVisibility={changeVisibility}
        cardProfileCreated={(cardProfiles) => {
          // Storing comes before the check, so that the form and a later visit to this step find
          // the new profiles whatever the check says.
          sendAction({ type: 'SPREEDLY_SET_CARD_PROFILES', payload: { cardProfiles } });
          // `payment` was captured before the action above, so the check takes the fresh
          // `cardProfiles` argument. If the card still isn't verified, the step stays open.
          if (isCardVerified(payment, cardProfiles)) sendAction(getConfirmDepositAction(payment));
        }}
        goBack={() => sendAction({ type: 'SPREEDLY_SHOW_INIT' })}
        cancel={restart}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
