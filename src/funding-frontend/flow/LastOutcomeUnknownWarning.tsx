import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePaymentFlow } from './PaymentFlowContext';
import { OutcomeUnknownWarning } from './OutcomeUnknownWarning';

/**
 * For the first step, above whatever shows there. Whoever presses "Back" just as the outcome of a payment turns out to be
 * unknown hasn't read that, and would make it again.
 */
export function LastOutcomeUnknownWarning({ style }: { style?: StyleProp<ViewStyle> }) {
  const { getLastPaymentOutcome } = usePaymentFlow();
  const [outcome] = useState(getLastPaymentOutcome);
  return (
    outcome === 'unknown' && (
      <View style={style}>
        <OutcomeUnknownWarning />
      </View>
    )
  );
}
