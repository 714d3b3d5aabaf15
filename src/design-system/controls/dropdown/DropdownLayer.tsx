/*
 * Places the open list over its dropdown on phones. The content measures the dropdown relative to
 * its own layer and gives the list a box of the same position and size. Dismissing the window,
 * pressing around the list and the accessibility escape gesture all call `onOutsidePress`, which
 * has to close the list.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressCatcher } from '../../overlays/layer/PressCatcher';
import { useAnchorPosition } from '../../overlays/layer/useAnchorPosition';
import { ModalWindow } from '../../overlays/modal/ModalWindow';
import { type DropdownLayerProps } from './DropdownLayerProps';

/** Holds the open list in a window of its own, which no scrolling ancestor cuts off, and takes the presses around it. */
export const DropdownLayer = (props: DropdownLayerProps) => (
  <ModalWindow visible onDismiss={props.onOutsidePress}>
    <OverDropdown {...props} />
  </ModalWindow>
);

function OverDropdown({ container, onOutsidePress, children }: DropdownLayerProps) {
  const layer = useRef<View>(null);
  const box = useAnchorPosition(container, layer);
  // Until the position is known, the list is rendered but invisible, so it doesn't flash in the
  // wrong place.
  const place = box ? { left: box.startX, top: box.startY, width: box.width, height: box.height } : styles.unplaced;
  return (
    <View ref={layer} onAccessibilityEscape={onOutsidePress} style={styles.layer}>
      <PressCatcher testID="dropdown_overlay" onPress={onOutsidePress} />
      <View style={[styles.box, place]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  box: { position: 'absolute', pointerEvents: 'box-none' },
  unplaced: { opacity: 0 },
});
