import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { browser } from '~/platform/browser';
import { runAfter } from '~/platform/clock';
import { getInertProps } from '../../display/getInertProps';
import { useShieldAfterClosing } from '../../foundations/root/useShield';
import { type ColorRole } from '../../foundations/theme/palettes';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { useDismissHandler } from '../../overlays/layer/useDismissHandler';
import { useFocusTrap } from '../../overlays/layer/useFocusTrap';
import { useOutsidePress } from '../../overlays/layer/useOutsidePress';
import { SelectAlignment, SelectPlacement, SelectWidthType } from './enumerations';
import { OptionRows } from './OptionRows';

export interface ListOption<Value extends string | number = string> {
  label: string;
  /** Unique within the list. */
  value: Value;
  disabled?: boolean;
}

export interface OptionListSelectProps<Value extends string | number, Option extends ListOption<Value>> {
  /** Controlled by the parent component. */
  open: boolean;
  options: readonly Option[];
  selectedValues: readonly Value[];
  onSelection: (values: Value[]) => void;
  /** Called on Escape, the back button or, in browsers, a click outside the list. */
  onOutsidePress?: () => void;
  optionRenderer?: (row: { option: Option; isChecked: boolean }) => ReactNode;
  multiSelect?: boolean;
  /** Longer lists scroll. */
  maxSelectItems?: number;
  slotTop?: ReactNode;
  slotBottom?: ReactNode;
  widthType?: SelectWidthType;
  alignment?: SelectAlignment;
  placement?: SelectPlacement;
  /** Whether to render only the visible rows plus a buffer. */
  enableVirtualization?: boolean;
  /**
   * Whether the height of the open list is calculated from the row that was measured first, instead of the one that was
   * measured last. If so, a list that doesn't scroll is at least as high as its content.
   */
  useFirstOptionHeight?: boolean;
  'aria-label'?: string;
}

export interface OptionListStyle {
  fill: ColorRole;
  shadowRadius: number;
  shadowOpacity: number;
}

type Props<Value extends string | number, Option extends ListOption<Value>> = OptionListSelectProps<Value, Option> & {
  listStyle: OptionListStyle;
};

/** List of options that slides out from its anchor. Render it after the anchor in the same container. */
export function OptionListSelect<Value extends string | number, Option extends ListOption<Value>>({
  listStyle,
  ...props
}: Props<Value, Option>) {
  const {
    open,
    options,
    slotTop,
    slotBottom,
    maxSelectItems = 6,
    useFirstOptionHeight: usesFirstRowHeight = false,
  } = props;
  const { widthType = SelectWidthType.Full, alignment = SelectAlignment.Left, onOutsidePress } = props;
  const { colors, animations } = useTheme();
  const [isMeasured, setIsMeasured] = useState(false);
  const [rowHeight, setRowHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);

  const totalRows = options.length + (slotTop ? 1 : 0) + (slotBottom ? 1 : 0);
  const visibleRows = Math.min(totalRows, maxSelectItems + (slotTop ? 1 : 0));
  const duration = animations.durationStandard01;
  const isRendered = useIsListRendered(open, duration);
  const height = useSharedValue(0);
  const rowsHeight = rowHeight * visibleRows;
  // Other rows may be taller than the first one, so a short list uses its full content height to avoid clipping the
  // last row.
  const openHeight =
    usesFirstRowHeight && totalRows <= maxSelectItems ? Math.max(rowsHeight, contentHeight) : rowsHeight;
  const target = open ? openHeight : 0;
  useEffect(() => {
    // `withSpring` takes 1.5 times the given duration.
    height.set(withSpring(target, { duration: duration / 1.5, dampingRatio: 1 }));
  }, [height, target, duration]);
  const animatedHeight = useAnimatedStyle(() => ({ height: height.get() }));

  const close = () => onOutsidePress?.();
  const content = useFocusTrap('input, [role="listbox"]', open);
  // Scrolls the list into view, because it may have opened outside the visible part of a scroll view.
  useEffect(
    () => (open ? runAfter(duration, () => browser.scrollIntoView(content.current)) : undefined),
    [content, open, duration],
  );
  useOutsidePress(content, open, close, 'click');
  useDismissHandler(close, open);
  useShieldAfterClosing(open);

  // A list that is sized to its content has to be rendered before it first opens, so that it can be measured.
  const shouldRender = isRendered || (widthType === SelectWidthType.Auto && !isMeasured);
  if (!shouldRender) return null;

  const isFullWidth = widthType === SelectWidthType.Full;
  const width: ViewStyle = { width: isFullWidth ? '100%' : 'auto' };
  const isAbove = props.placement === SelectPlacement.Top;
  const shadow = getShadowCss({
    color: colors.shadow,
    offsetX: 0,
    offsetY: 4,
    radius: listStyle.shadowRadius,
    opacity: listStyle.shadowOpacity,
    elevation: 100,
  });
  return (
    <View style={[styles.selectPointer, isAbove ? { top: 0 } : { bottom: 0 }]}>
      <View
        ref={content}
        tabIndex={-1}
        {...getInertProps(!open)}
        style={[
          styles.content,
          alignment === SelectAlignment.Right ? { left: 0 } : { right: 0 },
          isAbove ? { bottom: 0 } : { top: 0 },
          width,
          open && shadow,
        ]}
      >
        <Animated.View
          onLayout={() => setIsMeasured(true)}
          style={[styles.box, width, { backgroundColor: colors[listStyle.fill] }, animatedHeight]}
        >
          <OptionRows
            {...props}
            isFullWidth={isFullWidth}
            isScrollable={totalRows > maxSelectItems}
            rowHeight={usesFirstRowHeight ? undefined : rowHeight}
            onContentHeight={setContentHeight}
            onRowHeight={(newHeight) =>
              setRowHeight((current) => (usesFirstRowHeight && current ? current : newHeight))
            }
          />
        </Animated.View>
      </View>
    </View>
  );
}

/** Returns whether the list is open or still closing. */
function useIsListRendered(open: boolean, duration: number) {
  const [isRendered, setIsRendered] = useState(open);
  if (open && !isRendered) setIsRendered(true);
  const end = useEffectEvent(() => setIsRendered(false));
  useEffect(() => (open ? undefined : runAfter(duration, () => end())), [open, duration]);
  return isRendered;
}

const styles = StyleSheet.create({
  selectPointer: { position: 'absolute', left: 0, right: 0, zIndex: 100 },
  content: { position: 'absolute', zIndex: 100, borderRadius: 4, outlineWidth: 0, outlineStyle: 'solid' },
  box: { borderRadius: 4, overflow: 'hidden' },
});
