import { StyleSheet, View } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { useTheme } from '../../foundations/theme/useTheme';
import { ScrollArea } from '../layer/ScrollArea';
import { useFocusScope } from '../layer/useFocusScope';
import { getContextMenuPosition } from './anchoredPosition';
import { AnchoredLayer } from './AnchoredLayer';
import { getBoxShadow, listSurface } from './listSurface';
import { type ContextMenuProps } from './SelectContext';

/** A menu with free content beside its control, for wide windows. */
export function ContextMenu(props: ContextMenuProps) {
  return (
    <AnchoredLayer viewRef={props.viewRef} onClose={props.onClose}>
      {(position) => <Menu {...props} position={position} />}
    </AnchoredLayer>
  );
}

function Menu({
  'aria-label': label,
  hasShadow = true,
  renderContent,
  onClose,
  position,
}: ContextMenuProps & { position: ElementPosition }) {
  const theme = useTheme();
  const scope = useFocusScope();
  return (
    <View
      ref={scope}
      tabIndex={-1}
      role="dialog"
      aria-modal
      aria-label={label}
      style={[styles.menu, listSurface(theme), hasShadow && getBoxShadow(theme), getContextMenuPosition(position)]}
    >
      <ScrollArea>{renderContent(onClose)}</ScrollArea>
    </View>
  );
}

const styles = StyleSheet.create({ menu: { position: 'absolute', overflow: 'hidden' } });
