import { useId, useRef, useState, type ReactNode, type RefObject } from 'react';
import { type GestureResponderEvent, Platform, Pressable, type View } from 'react-native';
import { Portal } from '../../foundations/portal/PortalProvider';
import { type LayoutSize } from '../../foundations/theme/zones';
import { FullScreenView } from '../layer/FullScreenView';
import { useAnchorMoveListener } from '../layer/useAnchorMoveListener';
import { useAnchorPosition } from '../layer/useAnchorPosition';
import { useDismissHandler } from '../layer/useDismissHandler';
import { Bubble } from './Bubble';
import { BUBBLE_MARGIN, getBubblePosition } from './getBubblePosition';
import { TooltipPlacement, type TooltipType } from './enumerations';
import { TooltipContentText } from './TooltipContentText';

export interface TooltipInPortalProps {
  type?: TooltipType;
  content?: ReactNode;
  placement?: TooltipPlacement;
  /** Whether the bubble is as wide as its content instead of its anchor. */
  useTooltipContentWidth?: boolean;
  /** Anchor of the tooltip. */
  children?: ReactNode;
}

/**
 * Tooltip that surrounding elements can't clip. Browsers display it while the anchor is hovered or focused. Phones
 * display it after a press, until the next touch.
 */
export function TooltipInPortal({ children, content, ...rest }: TooltipInPortalProps) {
  const [isShown, setIsShown] = useState(false);
  const anchorRef = useRef<View>(null);
  const id = useId();
  const show = () => setIsShown(true);
  const hide = () => setIsShown(false);
  const triggers =
    Platform.OS === 'web'
      ? { onHoverIn: show, onHoverOut: hide, onFocus: show, onBlur: hide, onPress: show, 'aria-describedby': id }
      : {
          onPress: () => setIsShown(!isShown),
          // Screen readers on phones don't move to the bubble, so they read its text as a hint.
          accessibilityHint: typeof content === 'string' ? content : undefined,
          // A touch outside the anchor hides the tooltip immediately. A touch on the anchor hides it only once it
          // becomes a press or starts scrolling.
          onTouchStart: isShown ? (touch: GestureResponderEvent) => touch.stopPropagation() : undefined,
          onTouchCancel: hide,
        };
  return (
    <Pressable {...triggers} ref={anchorRef} role="button">
      {children}
      {isShown && (
        <Portal>
          <TooltipLayer {...rest} content={content} id={id} anchorRef={anchorRef} onDismiss={hide} />
        </Portal>
      )}
    </Pressable>
  );
}

interface TooltipLayerProps extends Omit<TooltipInPortalProps, 'children'> {
  anchorRef: RefObject<View | null>;
  id: string;
  onDismiss: () => void;
}

function TooltipLayer({
  id,
  anchorRef,
  onDismiss,
  type,
  content,
  placement = TooltipPlacement.Top,
  useTooltipContentWidth: hasOwnWidth,
}: TooltipLayerProps) {
  const layerRef = useRef<View>(null);
  const anchor = useAnchorPosition(anchorRef, layerRef);
  const [size, setSize] = useState<LayoutSize>();
  useDismissHandler(onDismiss);
  useAnchorMoveListener(anchorRef, onDismiss);

  // Rendered invisibly first, to measure its size.
  const bubblePosition = anchor && size ? getBubblePosition(anchor, size, placement) : { style: { opacity: 0 } };
  return (
    <FullScreenView ref={layerRef} collapsable={false} pointerEvents="none">
      {anchor && (
        <Bubble
          {...bubblePosition}
          id={id}
          type={type}
          announcement={typeof content === 'string' ? content : undefined}
          style={[
            { width: hasOwnWidth ? undefined : anchor.width, maxWidth: anchor.windowWidth - 2 * BUBBLE_MARGIN },
            bubblePosition.style,
          ]}
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        >
          {typeof content === 'string' ? <TooltipContentText type={type}>{content}</TooltipContentText> : content}
        </Bubble>
      )}
    </FullScreenView>
  );
}
