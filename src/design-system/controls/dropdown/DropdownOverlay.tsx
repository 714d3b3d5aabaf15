import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableBackdrop } from '../../overlays/layer/PressableBackdrop';
import { useAnchorPosition } from '../../overlays/layer/useAnchorPosition';
import { ModalWindow } from '../../overlays/modal/ModalWindow';
import { type DropdownOverlayProps } from './DropdownOverlayProps';

/** Holds the open list in a window of its own, which no scrolling ancestor cuts off, and takes the presses around it. */
export const DropdownOverlay = (props: DropdownOverlayProps) => (
  <ModalWindow visible onDismiss={props.onOutsidePress}>
    <DropdownOverlayContent {...props} />
  </ModalWindow>
);

function DropdownOverlayContent({ container, onOutsidePress, children }: DropdownOverlayProps) {
  const layer = useRef<View>(null);
  const box = useAnchorPosition(container, layer);
  const place = box ? { left: box.startX, top: box.startY, width: box.width, height: box.height } : styles.unplaced;
  return (
    <View ref={layer} onAccessibilityEscape={onOutsidePress} style={styles.layer}>
      <PressableBackdrop testID="dropdown_overlay" onPress={onOutsidePress} />
      <View style={[styles.box, place]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  box: { position: 'absolute', pointerEvents: 'box-none' },
  unplaced: { opacity: 0 },
});
