import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type LayoutChangeEvent, type ViewStyle } from 'react-native';
import { runAfter } from '~/platform/clock';
import { Bubble } from './Bubble';
import {
  type TooltipArrowPlacement,
  TooltipHorizontalPlacement,
  TooltipPlacement,
  type TooltipType,
} from './enumerations';
import { TooltipContentText } from './TooltipContentText';
import { getBubbleWidthStyle } from './tooltipStyles';

type OnLayout = (event: LayoutChangeEvent) => void;

export interface TooltipProps {
  type?: TooltipType;
  title?: string;
  /** A function receives an `onLayout` callback for the element that determines the bubble's width. */
  content?: ReactNode | ((onLayout: OnLayout) => ReactNode);
  /** Content as plain text for screen readers. Not needed if the content is a string. */
  announcement?: string;
  /** Anchor of the tooltip. */
  children?: ReactNode;
  button?: ReactNode;
  active?: boolean;
  placement?: TooltipPlacement;
  /** Only used if the content is a function. Otherwise, the bubble is as wide as its anchor. */
  horizontalPlacement?: TooltipHorizontalPlacement;
  contentWidth?: number;
  /** A number is the distance from the bubble's left edge, in pixels. */
  arrowPlacement?: TooltipArrowPlacement | number;
  /** Delay before changes to `active` take effect, in milliseconds. */
  delay?: number;
}

/** Displays a bubble above or below its anchor while `active` is true. */
export function Tooltip({
  content,
  announcement,
  children,
  active = false,
  delay = 0,
  placement = TooltipPlacement.Top,
  horizontalPlacement = TooltipHorizontalPlacement.Left,
  contentWidth,
  ...bubble
}: TooltipProps) {
  const isShown = useDelayedVisibility(active, delay, !!content);
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const isFunction = typeof content === 'function';
  const width = contentWidth || (measuredWidth === undefined ? undefined : measuredWidth + 10);
  const edge: ViewStyle = placement === TooltipPlacement.Top ? { bottom: 0 } : { top: 0 };
  // Text-only bubbles may cover a control, so they let presses through.
  const isText = typeof content === 'string' && !bubble.button;
  return (
    <View style={styles.container}>
      <View
        style={[
          styles.pointer,
          placement === TooltipPlacement.Top ? styles.above : styles.below,
          { pointerEvents: isText ? 'none' : 'auto' },
        ]}
      >
        {isShown && (
          <Bubble
            {...bubble}
            announcement={announcement ?? (typeof content === 'string' ? content : undefined)}
            placement={placement}
            style={[
              edge,
              isFunction ? [tableDisplayStyle, getBubbleWidthStyle(horizontalPlacement, width)] : styles.anchorWidth,
            ]}
          >
            {isFunction ? (
              content(({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width))
            ) : typeof content === 'string' ? (
              <TooltipContentText type={bubble.type}>{content}</TooltipContentText>
            ) : (
              content
            )}
          </Bubble>
        )}
      </View>
      {children}
    </View>
  );
}

/** Debounces `active`, so that changes that are quickly reverted have no effect. */
function useDelayedVisibility(active: boolean, delay: number, hasContent: boolean) {
  const isWaiting = delay > 0 && hasContent;
  const [isShown, setIsShown] = useState(active && isWaiting);
  const [lastActive, setLastActive] = useState(active);
  if (lastActive !== active) {
    setLastActive(active);
    if (!isWaiting) setIsShown(false);
  }
  const scheduleChange = useEffectEvent(() => (isWaiting ? runAfter(delay, () => setIsShown(active)) : undefined));
  useEffect(() => scheduleChange(), [active]);
  return delay > 0 ? isShown : active;
}

/** In browsers, makes the bubble at least as wide as its content. */
const tableDisplayStyle = Platform.select({ web: { display: 'table' } as unknown as ViewStyle });

const styles = StyleSheet.create({
  container: { position: 'relative', zIndex: 100, elevation: 100 },
  pointer: { position: 'absolute', left: 0, right: 0, zIndex: 100 },
  above: { top: -10 },
  below: { bottom: -10 },
  anchorWidth: { left: 0, right: 0 },
});
