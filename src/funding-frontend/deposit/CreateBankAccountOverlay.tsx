import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Modal, ModalSize, useTheme } from '~/design-system/funding';
import {
  BannerContext,
  DrawerAction,
  getResponsiveSize,
  ScreenSize,
  SelectProvider,
  useBannerDispatch,
  useDrawerDispatch,
} from '~/page-kit';
import { CreateBankAccountInDeposit } from '../bank-accounts/create/CreateBankAccountInDeposit';
import { OverlayNotificationsProvider } from '../core/errors/OverlayNotificationsProvider';
import { commonMessages } from '../core/locales/commonMessages';
import { MainLayoutScrollContext } from '../core/ui/MainLayoutScrollContext';
import { type DepositStepProps } from '../payment-methods/steps/DepositStepProps';

type Props = Pick<DepositStepProps, 'state' | 'dispatch'>;

/** Form for adding a bank account during a deposit. Opens in a dialog on large screens, otherwise in a drawer. */
export function CreateBankAccountOverlay(props: Props) {
  const { width } = useWindowDimensions();
  return getResponsiveSize(width) > ScreenSize.MEDIUM_SCREEN ? (
    <CreateBankAccountDialog {...props} />
  ) : (
    <CreateBankAccountDrawer {...props} />
  );
}

function useCreateBankAccountProps({ state, dispatch }: Props) {
  return {
    state,
    dispatch,
    onCancel: () => dispatch({ type: 'GO_BACK' }),
    // The selection is cleared, because the bank account selector reloads its list and then selects an account itself.
    onCreateInDeposit: () => dispatch({ type: 'SET_SELECTED_BANK_ACCOUNT', payload: null }),
  };
}

function CreateBankAccountDialog(props: Props) {
  const { lang } = useLocale();
  const form = useCreateBankAccountProps(props);
  return (
    <Modal
      visible
      size={ModalSize.Medium}
      title={lang(commonMessages.addBankAccount)}
      showCloseButton
      onClose={form.onCancel}
    >
      <SelectProvider>
        <ScrollView style={styles.dialog} showsVerticalScrollIndicator={false}>
          <OverlayNotificationsProvider>
            {/* Prevents the content from scrolling the page behind the dialog. */}
            <MainLayoutScrollContext value={null}>
              <CreateBankAccountInDeposit {...form} isModal />
            </MainLayoutScrollContext>
          </OverlayNotificationsProvider>
        </ScrollView>
      </SelectProvider>
    </Modal>
  );
}

function CreateBankAccountDrawer(props: Props) {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const dispatchDrawer = useDrawerDispatch();
  const dispatchBanner = useBannerDispatch();
  const form = useCreateBankAccountProps(props);

  // The drawer is rendered outside the page, so the page's banner context has to be passed to it. Updating the drawer
  // doesn't remount its content.
  const show = useEffectEvent(() =>
    dispatchDrawer({
      type: DrawerAction.SHOW_DRAWER,
      payload: {
        height,
        onBackdropPress: form.onCancel,
        children: (
          <BannerContext value={dispatchBanner}>
            <ScrollView
              style={{ backgroundColor: colors.backgroundPrimary }}
              contentContainerStyle={styles.drawer}
              showsVerticalScrollIndicator={false}
            >
              <View style={styles.form}>
                <OverlayNotificationsProvider>
                  <CreateBankAccountInDeposit {...form} isDropdown />
                </OverlayNotificationsProvider>
              </View>
            </ScrollView>
          </BannerContext>
        ),
      },
    }),
  );
  const hide = useEffectEvent(() => dispatchDrawer({ type: DrawerAction.HIDE_DRAWER }));
  useEffect(() => show(), [props.state, height, colors]);
  useEffect(() => () => hide(), []);
  return null;
}

const styles = StyleSheet.create({
  dialog: { minHeight: 600 },
  drawer: { padding: 2 * GridBasis },
  form: { width: '100%', maxWidth: 600, alignSelf: 'center' },
});
