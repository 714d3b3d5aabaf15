/*
 * Covers the window with a layer and draws content at the position of a control. While
 * `useAnchorPosition` has no position, the layer is empty and lets touches through. After that,
 * the backdrop lies at the bottom, the cover over the control's place above it, and the content on
 * top.
 */
import { useRef, type ReactNode, type RefObject } from 'react';
import { type View, type ViewStyle } from 'react-native';
import { DoubleTapCover } from '../../foundations/root/DoubleTapCover';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { useShieldAfter } from '../../foundations/root/shield';
import { FullScreenView } from '../layer/FullScreenView';
import { PressCatcher } from '../layer/PressCatcher';
import { useAnchorPosition } from '../layer/useAnchorPosition';
import { useDismissal } from '../layer/useDismissal';

export interface AnchoredLayerProps {
  viewRef: RefObject<View | null>;
  onClose: () => void;
  /**
   * Called during rendering, and not before the position is known.
   */
  children: (position: ElementPosition) => ReactNode;
}

/** Draws something beside a control, over the whole window; a press elsewhere closes it. */
export function AnchoredLayer({ viewRef, onClose, children }: AnchoredLayerProps) {
  // Shared by the position hook and the layer, which has to be mounted for the ref to be set.
  const layerRef = useRef<View>(null);
  const position = useAnchorPosition(viewRef, layerRef);
  useDismissal(onClose);
  useShieldAfter(true);
  return (
    <FullScreenView ref={layerRef} collapsable={false} pointerEvents={position ? 'auto' : 'none'}>
      {position && (
        <>
          <PressCatcher testID="select_backdrop" onPress={onClose} />
          {/* The second tap on the control doesn't close it again. */}
          <DoubleTapCover place={placeOf(position)} />
          {children(position)}
        </>
      )}
    </FullScreenView>
  );
}

/**
 * Maps a `startX` of 20 and a `startY` of 100 to `left: 20` and `top: 100`, with the size
 * unchanged.
 */
const placeOf = ({ startX: left, startY: top, width, height }: ElementPosition): ViewStyle => ({
  position: 'absolute',
  left,
  top,
  width,
  height,
});
