import { type Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../../foundations/theme/Theme';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ColumnLayout } from './columns';
import { getScrollableArea } from './tableStyles';

export interface ScrollShadowsProps {
  columnLayout: ColumnLayout;
  canScrollLeft: boolean;
  canScrollRight: boolean;
  leftRef?: Ref<View>;
  rightRef?: Ref<View>;
}

/** Shadows at both ends of the scrolling columns. Each one is visible while there are hidden columns on its side. */
export function ScrollShadows({ columnLayout, canScrollLeft, canScrollRight, leftRef, rightRef }: ScrollShadowsProps) {
  const { left, right } = getScrollableArea(columnLayout);
  const color = `rgba(0, 0, 0, ${useTheme().type === Theme.Light ? 0.1 : 0.45})`;
  const createShadowStyle = (to: string, isShown: boolean, edge: object) =>
    [
      styles.shadow,
      { backgroundImage: `linear-gradient(to ${to}, ${color}, transparent)`, opacity: isShown ? 1 : 0, ...edge },
    ] as ViewStyle[];
  return (
    <View aria-hidden style={[styles.layer, { minWidth: columnLayout.totalWidth }]}>
      <View ref={leftRef} style={createShadowStyle('right', canScrollLeft, { left })} />
      {/* Near the end of the table, pinned columns scroll again. The margin keeps the shadow next to the first of them. */}
      <View
        ref={rightRef}
        style={createShadowStyle('left', canScrollRight, { right, marginRight: columnLayout.rightPinnedSpan })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: '100%',
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  shadow: { position: 'sticky', width: 12 } as unknown as ViewStyle,
});
