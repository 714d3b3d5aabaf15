/*
 * Shows custom content in a dialog beside a control. `AnchoredOverlay` supplies the position and
 * handles presses outside, while the inner component adds the focus trap, surface and scrolling.
 * Both closing by an outside press and closing from within the content end in the same `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { useTheme } from '../../foundations/theme/useTheme';
import { ScrollArea } from '../layer/ScrollArea';
import { useFocusTrap } from '../layer/useFocusTrap';
import { getContextMenuPosition } from './anchoredPosition';
import { AnchoredOverlay } from './AnchoredOverlay';
import { getBoxShadow, getListSurfaceStyle } from './listSurface';
import { type ContextMenuProps } from './SelectContext';

/** Menu with custom content, anchored to its control. Used in wide windows. */
export function ContextMenu(props: ContextMenuProps) {
  return (
    <AnchoredOverlay viewRef={props.viewRef} onClose={props.onClose}>
      {(position) => <ContextMenuContent {...props} position={position} />}
    </AnchoredOverlay>
  );
}

/**
 * Separate from `ContextMenu` so that its hooks first run when the position is known and the
 * dialog is rendered.
 */
function ContextMenuContent({
  'aria-label': label,
  hasShadow = true,
  renderContent,
  onClose,
  position,
}: ContextMenuProps & { position: ElementPosition }) {
  const theme = useTheme();
  // Must be attached to the dialog's outer view, which `tabIndex={-1}` makes focusable from code
  // but not with the Tab key.
  const scope = useFocusTrap();
  return (
    <View
      ref={scope}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={label}
      style={[
        styles.menu,
        getListSurfaceStyle(theme),
        hasShadow && getBoxShadow(theme),
        getContextMenuPosition(position),
      ]}
    >
      <ScrollArea>{renderContent(onClose)}</ScrollArea>
    </View>
  );
}

const styles = StyleSheet.create({ menu: { position: 'absolute', overflow: 'hidden' } });
