import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Header } from '../../screen-kit/header/Header';

type Props = { children: (state: { isExpanded: boolean; onToggle: () => void }) => ReactNode };

/**
 * Header that expands over the content below it. A placeholder with the collapsed header's height keeps the content in
 * place. The header collapses when it is hidden, for example because the user switches tabs.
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
          // While another tab is open, the header is hidden and reports a height of 0, which is ignored.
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
