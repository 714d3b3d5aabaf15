/*
 * Shows the card verification page and moves the deposit on when the new profiles cover the card.
 * `VerifyCard` does the work, fed from `spreedlyPayment`, and each result is turned into a move on
 * the deposit state. A requested scan goes out through `onCardScan`, and its result is read from
 * `cardScanResult` in the state.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '~/design-system/funding';
import { VerifyCard } from '../../bank-accounts/card-profiles/VerifyCard';
import { FeatureType } from '../../bank-accounts/records/features';
import { useChangeVisiblity } from '../../core/ui/ChangeVisibilityProvider';
import { useDepositConfig } from '../DepositConfig';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { isCardShown, paymentWith } from './spreedlyRules';
import { useDepositMoves } from './useDepositMoves';

/** The user shows that the card is theirs; in the app its host scans it. */
export function SpreedlyVerify({ state: { spreedlyPayment: payment } }: DepositStepProps) {
  const { isHalvixWebMode, onCardScan } = useDepositConfig();
  const { move, startAnew } = useDepositMoves();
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
          // The profiles are stored even if they don't cover this card; the user then stays on
          // this page.
          move({ type: 'SPREEDLY_SET_CARD_PROFILES', payload: { cardProfiles } });
          // Uses the profiles from the callback, because `payment` still holds those of the
          // current render.
          if (isCardShown(payment, cardProfiles)) move(paymentWith(payment));
        }}
        goBack={() => move({ type: 'SPREEDLY_SHOW_INIT' })}
        cancel={startAnew}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 2 * GridBasis } });
