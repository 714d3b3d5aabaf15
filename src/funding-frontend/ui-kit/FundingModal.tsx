import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal, useTheme } from '~/design-system/funding-ui-kit';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';

/** The dialog of the funding screens. */
export function FundingModal({ children, ...modal }: ComponentProps<typeof Modal>) {
  const width = Math.min(useTheme().zone.layout.width - 32, 600);
  return (
    <Modal {...modal}>
      <View style={[styles.content, { width }, !modal.showCloseButton && styles.lower]}>
        {/* Nothing in it moves the page behind. */}
        <MainLayoutScrollContext value={null}>{children}</MainLayoutScrollContext>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, maxWidth: '100%' },
  lower: { paddingTop: 16 },
});
