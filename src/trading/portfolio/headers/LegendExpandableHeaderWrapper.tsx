import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Header } from '../../screen-kit/header/Header';

type Props = { children: (state: { isExpanded: boolean; onToggle: () => void }) => ReactNode };

/**
 * A header that grows over the content below it; a gap as high as the collapsed header keeps the content in place. The
 * home keeps its headers, so whoever comes back to a tab finds it collapsed.
 */
export function LegendExpandableHeaderWrapper({ children }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const [collapsedHeight, setCollapsedHeight] = useState(0);
  const isFloating = isExpanded && collapsedHeight > 0;
  useEffect(() => () => setIsExpanded(false), []);
  return (
    <>
      <Header
        isFloating={isFloating}
        onLayout={({ nativeEvent }) => {
          // Above another tab it is put aside and has no height.
          const { height } = nativeEvent.layout;
          if (!isExpanded && height > 0) setCollapsedHeight(height);
        }}
      >
        {children({ isExpanded, onToggle: () => setIsExpanded(!isExpanded) })}
      </Header>
      {isFloating && <View style={{ height: collapsedHeight }} />}
    </>
  );
}
