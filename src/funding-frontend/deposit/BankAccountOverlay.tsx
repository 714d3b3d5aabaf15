/*
 * Shows the form for a new bank account on top of the deposit, with the same state and dispatch as
 * the deposit itself. The window width selects the container, and both containers get the same
 * callbacks. The overlay has no open or closed state of its own: it is visible as long as it is
 * rendered, and closing it means dispatching `GO_BACK` to the deposit's reducer.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Drawer, GridBasis, Modal, ModalSize, useTheme } from '~/design-system/funding';
import { CreateBankAccountInDeposit } from '../bank-accounts/create/CreateBankAccountInDeposit';
import { commonMessages } from '../core/locales/commonMessages';
import { getResponsiveSize, ScreenSize } from '../core/ui/useResponsive';
import { type DepositStepProps } from '../payment-methods/steps/DepositStepProps';
import { SelectProvider } from '../ui-kit/select/SelectProvider';

/** A new bank account over the deposit: in a dialog, or in a drawer where there is little room. */
export function BankAccountOverlay({ state, dispatch }: Pick<DepositStepProps, 'state' | 'dispatch'>) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  const cancel = () => dispatch({ type: 'GO_BACK' });
  // The choice of the bank account reads the new list and picks from it.
  const onCreateInDeposit = () => dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: null });
  // Shared by both layouts, so that cancelling and creating have the same effect in each. Only
  // `isModal` or `isDropdown` differs.
  const form = { state, dispatch, onCancel: cancel, onCreateInDeposit };

  // A medium width still gets the drawer. The two branches have different root components, so
  // resizing the window across this limit mounts the form anew.
  if (getResponsiveSize(width) > ScreenSize.MEDIUM_SCREEN)
    return (
      <Modal
        visible
        size={ModalSize.Medium}
        title={lang(commonMessages.addBankAccount)}
        showCloseButton
        onClose={cancel}
      >
        <SelectProvider>
          <ScrollView style={styles.dialog} showsVerticalScrollIndicator={false}>
            <CreateBankAccountInDeposit {...form} isModal />
          </ScrollView>
        </SelectProvider>
      </Modal>
    );
  return (
    <Drawer
      expanded
      fixed
      fullScreen
      height={height}
      aria-label={lang(commonMessages.addBankAccount)}
      onBackdropPress={cancel}
    >
      <SelectProvider>
        <ScrollView style={{ backgroundColor: colors.backgroundPrimary }} showsVerticalScrollIndicator={false}>
          <View style={styles.drawer}>
            <CreateBankAccountInDeposit {...form} isDropdown />
          </View>
        </ScrollView>
      </SelectProvider>
    </Drawer>
  );
}

/**
 * In a drawer wider than 600, the form stays 600 wide and is centred.
 */
const styles = StyleSheet.create({
  dialog: { minHeight: 600 },
  drawer: { width: '100%', maxWidth: 600, alignSelf: 'center', padding: 2 * GridBasis },
});
