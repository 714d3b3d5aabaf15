import { type ReactNode } from 'react';
import { View } from 'react-native';

/** Dims a trade while it is being closed. */
export const TradeWrapper = ({ isClosing, children }: { isClosing: boolean; children: ReactNode }) => (
  <View style={{ opacity: isClosing ? 0.5 : 1 }}>{children}</View>
);
