import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePaymentFlow } from './PaymentFlowContext';
import { OutcomeUnknownWarning } from './OutcomeUnknownWarning';

/**
 * Warns on the first step that the last payment's outcome is unknown. The user may have pressed "Back" before reading
 * the first warning, and might otherwise pay again.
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
