import { useRef, useState, type ReactNode } from 'react';
import { Platform, Pressable, type View } from 'react-native';
import { Portal } from '../../foundations/portal/PortalProvider';
import { FullScreenView } from '../layer/FullScreenView';
import { useAnchorPosition } from '../layer/useAnchorPosition';
import { useDismissal } from '../layer/useDismissal';
import { Bubble } from './Bubble';
import { TooltipPlacement, type TooltipType } from './enumerations';
import { TooltipContentText } from './TooltipContentText';

export interface TooltipInPortalProps {
  type?: TooltipType;
  content?: ReactNode;
  placement?: TooltipPlacement;
  /** As wide as its content instead of its anchor. */
  useTooltipContentWidth?: boolean;
  /** The anchor. */
  children?: ReactNode;
}

/**
 * A tooltip that nothing around its anchor can cut off. It shows while a pointer or the keyboard's focus is on the
 * anchor, on phones after a press until the next one.
 */
export function TooltipInPortal({ children, ...rest }: TooltipInPortalProps) {
  const [isShown, setIsShown] = useState(false);
  const anchorRef = useRef<View>(null);
  const show = () => setIsShown(true);
  const hide = () => setIsShown(false);
  const triggers =
    Platform.OS === 'web'
      ? { onHoverIn: show, onHoverOut: hide, onFocus: show, onBlur: hide }
      : { onPress: () => setIsShown(!isShown) };
  return (
    <Pressable {...triggers} ref={anchorRef} role="button">
      {children}
      {isShown && (
        <Portal>
          <Layer {...rest} anchorRef={anchorRef} onDismiss={hide} />
        </Portal>
      )}
    </Pressable>
  );
}

/** Between anchor and bubble: the arrow stands there. */
const GAP = 10;
/** The bubble's least distance from the edges of the window. */
const MARGIN = 8;

interface LayerProps extends Omit<TooltipInPortalProps, 'children'> {
  anchorRef: React.RefObject<View | null>;
  onDismiss: () => void;
}

function Layer({ anchorRef, onDismiss, type, content, placement, useTooltipContentWidth: hasOwnWidth }: LayerProps) {
  const layerRef = useRef<View>(null);
  const anchor = useAnchorPosition(anchorRef, layerRef);
  const [measured, setMeasured] = useState<number>();
  useDismissal(onDismiss);

  const isTop = (placement ?? TooltipPlacement.Top) === TooltipPlacement.Top;
  const place = () => {
    if (!anchor) return { opacity: 0 };
    const centre = anchor.startX + anchor.width / 2;
    const width = hasOwnWidth ? measured : anchor.width;
    const left = Math.min(centre - (width ?? 0) / 2, anchor.windowWidth - MARGIN - (width ?? 0));
    return {
      left: Math.max(MARGIN, left),
      width: hasOwnWidth ? undefined : anchor.width,
      maxWidth: anchor.windowWidth - 2 * MARGIN,
      opacity: width === undefined ? 0 : 1,
      ...(isTop ? { bottom: anchor.windowHeight - anchor.startY + GAP } : { top: anchor.endY + GAP }),
    };
  };
  const position = place();
  const arrow = anchor && 'left' in position ? anchor.startX + anchor.width / 2 - position.left - 5 : undefined;
  return (
    <FullScreenView ref={layerRef} collapsable={false} pointerEvents="none">
      <Bubble
        type={type}
        placement={isTop ? TooltipPlacement.Top : TooltipPlacement.Bottom}
        arrowPlacement={arrow}
        style={position}
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      >
        {typeof content === 'string' ? <TooltipContentText type={type}>{content}</TooltipContentText> : content}
      </Bubble>
    </FullScreenView>
  );
}
