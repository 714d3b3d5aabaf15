import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePaymentFlow } from './PaymentFlowContext';
import { OutcomeUnknownWarning } from './OutcomeUnknownWarning';

/**
 * Warning on the first step if the last payment's outcome is unknown. The user may have pressed "Back" before reading
 * it, and might otherwise pay again.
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
