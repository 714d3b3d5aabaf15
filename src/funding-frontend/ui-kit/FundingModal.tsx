import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal, useTheme } from '~/design-system/funding-ui-kit';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';

/** Dialog with the width and padding used by the funding screens. */
export function FundingModal({ children, ...modal }: ComponentProps<typeof Modal>) {
  const width = Math.min(useTheme().zone.layout.width - 32, 600);
  return (
    <Modal {...modal}>
      <View style={[styles.content, { width }, !modal.showCloseButton && styles.lower]}>
        {/* Prevents the content from scrolling the page behind the dialog. */}
        <MainLayoutScrollContext value={null}>{children}</MainLayoutScrollContext>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, maxWidth: '100%' },
  lower: { paddingTop: 16 },
});
