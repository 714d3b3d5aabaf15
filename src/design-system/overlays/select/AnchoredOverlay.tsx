import { useRef, type ReactNode, type RefObject } from 'react';
import { type View, type ViewStyle } from 'react-native';
import { DoubleTapCover } from '../../foundations/root/DoubleTapCover';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { useShieldAfterClosing } from '../../foundations/root/useShield';
import { FullScreenView } from '../layer/FullScreenView';
import { PressableBackdrop } from '../layer/PressableBackdrop';
import { useAnchorPosition } from '../layer/useAnchorPosition';
import { useDismissHandler } from '../layer/useDismissHandler';

export interface AnchoredOverlayProps {
  viewRef: RefObject<View | null>;
  onClose: () => void;
  children: (position: ElementPosition) => ReactNode;
}

/** Displays content anchored to a control, in a layer that covers the window. An outside press closes it. */
export function AnchoredOverlay({ viewRef, onClose, children }: AnchoredOverlayProps) {
  const layerRef = useRef<View>(null);
  const position = useAnchorPosition(viewRef, layerRef);
  useDismissHandler(onClose);
  useShieldAfterClosing(true);
  return (
    <FullScreenView ref={layerRef} collapsable={false} pointerEvents={position ? 'auto' : 'none'}>
      {position && (
        <>
          <PressableBackdrop testID="select_backdrop" onPress={onClose} />
          {/* Keeps the second tap of a double tap on the control from closing the content again. */}
          <DoubleTapCover position={getAnchorStyle(position)} />
          {children(position)}
        </>
      )}
    </FullScreenView>
  );
}

const getAnchorStyle = ({ startX: left, startY: top, width, height }: ElementPosition): ViewStyle => ({
  position: 'absolute',
  left,
  top,
  width,
  height,
});
