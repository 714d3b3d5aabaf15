import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useFlow } from './FlowContext';
import { OutcomeUnknown } from './OutcomeUnknown';

/**
 * For the first step, above whatever shows there. Whoever presses "Back" just as the outcome of a payment turns out to be
 * unknown hasn't read that, and would make it again.
 */
export function LastOutcomeUnknown({ style }: { style?: StyleProp<ViewStyle> }) {
  const { lastPayment } = useFlow();
  const [fate] = useState(lastPayment);
  return (
    fate === 'unknown' && (
      <View style={style}>
        <OutcomeUnknown />
      </View>
    )
  );
}
