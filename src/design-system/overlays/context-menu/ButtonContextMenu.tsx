import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../../controls/button/Button';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { ContextMenuVariant } from '../select/enumerations';
import { useContextMenu } from '../select/useContextMenu';

export interface ButtonContextMenuProps extends Omit<ButtonProps, 'onPress'> {
  /** Called with a function that closes the menu. */
  renderContent: (close: () => void) => ReactNode;
  hasShadow?: boolean;
}

/** Button that opens a menu next to it. Property changes don't affect an open menu. */
export function ButtonContextMenu({ renderContent, hasShadow = true, ...button }: ButtonContextMenuProps) {
  const [isOpen, setIsOpen] = useState(false);
  const viewRef = useRef<View>(null);
  useContextMenu({
    'aria-label': useAccessibilityLabel(button),
    isOpen,
    viewRef,
    renderContent,
    hasShadow,
    variant: ContextMenuVariant.Primary,
    onClose: () => setIsOpen(false),
  });
  return (
    <View ref={viewRef} collapsable={false} style={styles.anchor}>
      <Button {...button} aria-haspopup="dialog" aria-expanded={isOpen} onPress={() => setIsOpen(true)} />
    </View>
  );
}

const styles = StyleSheet.create({ anchor: { alignSelf: 'flex-start' } });
