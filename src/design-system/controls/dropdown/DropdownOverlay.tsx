/*
 * Connects a modal window, a backdrop and a positioned box, so that the list appears where its
 * dropdown is. The three ways to leave, which are dismissing the window, pressing the backdrop and
 * the accessibility escape gesture, share the `onOutsidePress` callback.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableBackdrop } from '../../overlays/layer/PressableBackdrop';
import { useAnchorPosition } from '../../overlays/layer/useAnchorPosition';
import { ModalWindow } from '../../overlays/modal/ModalWindow';
import { type DropdownOverlayProps } from './DropdownOverlayProps';

/**
 * Renders the open list in a separate window, so that scrolling ancestors don't clip it, and handles presses outside
 * the list.
 */
export const DropdownOverlay = (props: DropdownOverlayProps) => (
  <ModalWindow visible onDismiss={props.onOutsidePress}>
    <DropdownOverlayContent {...props} />
  </ModalWindow>
);

function DropdownOverlayContent({ container, onOutsidePress, children }: DropdownOverlayProps) {
  const layer = useRef<View>(null);
  // Measured relative to the layer, because the box is positioned absolutely inside it.
  const containerPosition = useAnchorPosition(container, layer);
  const positionStyle = containerPosition
    ? {
        left: containerPosition.startX,
        top: containerPosition.startY,
        width: containerPosition.width,
        height: containerPosition.height,
      }
    : styles.unmeasured;
  return (
    <View ref={layer} onAccessibilityEscape={onOutsidePress} style={styles.layer}>
      <PressableBackdrop testID="dropdown_overlay" onPress={onOutsidePress} />
      <View style={[styles.box, positionStyle]}>{children}</View>
    </View>
  );
}

/**
 * The box is as large as the dropdown, and `box-none` lets presses that miss the list reach the
 * backdrop behind it. `unmeasured` hides the list until its position is known.
 */
const styles = StyleSheet.create({
  layer: { flex: 1 },
  box: { position: 'absolute', pointerEvents: 'box-none' },
  unmeasured: { opacity: 0 },
});
