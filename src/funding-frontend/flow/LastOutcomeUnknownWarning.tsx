import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePaymentFlow } from './PaymentFlowContext';
import { OutcomeUnknownWarning } from './OutcomeUnknownWarning';

/**
 * Warning on the first step if the outcome of the last payment is unknown. The user may have pressed "Back" just before
 * the previous page showed this warning, and might otherwise pay again.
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
