import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Unfolding, UNFOLD_MS } from '../lists/Unfolding';

export const ANIMATION_DURATION_MS = UNFOLD_MS;

type Props = { isExpanded: boolean; expandedMaxHeight: number; children: ReactNode };

/** Shows its content at its own height, or not at all. */
export function CollapsibleHeightContent({ isExpanded, expandedMaxHeight, children }: Props) {
  const [height, setHeight] = useState(0);
  return (
    <Unfolding isOpen={isExpanded} height={Math.min(height, expandedMaxHeight)}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
    </Unfolding>
  );
}
