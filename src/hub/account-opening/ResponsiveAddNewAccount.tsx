/*
 * Chooses between a dialog and a drawer by window width and gives either one the same lazily
 * loaded form. Both pass on an `onAccountsChange` that also refreshes the funding accounts if the
 * division has funding, and both report closing through `onClose`. The dialog is rendered in
 * place, whereas the drawer's content is dispatched to the page's drawer, so effects have to show
 * it and take it down again.
 */
import { useEffect, useEffectEvent, useId, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseModal, ModalSize, useTheme } from '~/design-system/hub';
import { useTradingAccounts } from '~/funding-frontend';
import { DrawerAction, DrawerProvider, ScreenSize, useDrawerDispatch } from '~/page-kit';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { type AddNewAccountFormProps } from './AddNewAccountForm';
import { useAddAccountTitle } from './AccountHeaderSection';
import { LazyAddNewAccountForm } from './LazyAddNewAccountForm';

type Props = Pick<
  AddNewAccountFormProps,
  'onClose' | 'onAccountsChange' | 'accounts' | 'mt5Accounts' | 'options' | 'popCustomerServiceModal'
> & { visible: boolean };

/** Account form in a dialog, or in a drawer in narrow windows. */
export function ResponsiveAddNewAccount({ onAccountsChange, ...props }: Props) {
  const isNarrow = useTheme().zone.layout.width <= ScreenSize.SMALL_SCREEN;
  const { getTradingAccounts } = useTradingAccounts();
  const { fundingHubIntegrated: funding } = useDivisionConfigContext() ?? {};
  const hasFunding = funding?.depositsEnabled || funding?.withdrawalsEnabled || funding?.transfersEnabled;
  // The funding refresh isn't awaited, so `onAccountsChange` runs without waiting for its result.
  const refreshAccounts = () => {
    // Errors are ignored, because a failed refresh doesn't affect the new account.
    if (hasFunding) getTradingAccounts(true).catch(() => undefined);
    onAccountsChange?.();
  };
  const AddNewAccount = isNarrow ? AddNewAccountDrawer : AddNewAccountModal;
  return <AddNewAccount {...props} onAccountsChange={refreshAccounts} />;
}

const noop = () => undefined;

const AddNewAccountModal = ({ visible, onClose, ...form }: Props) => (
  <BaseModal
    id="ADD_ACCOUNT_ID"
    aria-label={useAddAccountTitle()}
    visible={visible}
    showOverlay
    subModal={false}
    size={ModalSize.Small}
    openModal={noop}
    closeModal={noop}
    onClose={() => onClose(false)}
  >
    <LazyAddNewAccountForm {...form} onClose={onClose} />
  </BaseModal>
);

/** Shows the form in the page's drawer, and renders nothing itself. Closing the drawer discards the user's input. */
function AddNewAccountDrawer({ visible, onClose, ...form }: Props) {
  const { width, height } = useTheme().zone.layout;
  const dispatch = useDrawerDispatch();
  const id = useId();
  const hide = () => dispatch({ type: DrawerAction.HIDE_DRAWER });

  // As an effect event, this reads the latest props without being a dependency, so new callbacks
  // alone don't dispatch the drawer again.
  const show = useEffectEvent(() => {
    const close = (created: boolean) => {
      hide();
      onClose(created);
    };
    dispatch({
      type: DrawerAction.SHOW_DRAWER,
      payload: {
        height,
        onBackdropPress: () => close(false),
        children: (
          // Provides a separate drawer for the selects in the form.
          <DrawerProvider key={id}>
            <View style={styles.form}>
              <LazyAddNewAccountForm {...form} isDrawer onClose={close} />
            </View>
          </DrawerProvider>
        ),
      },
    });
  });
  // A new height dispatches the drawer again with that height. This effect comes before the width
  // effect, so if both dimensions change, the dismissal is dispatched last.
  useEffect(() => {
    if (visible) show();
  }, [visible, height]);

  const dismiss = useEffectEvent(() => {
    hide();
    onClose(false);
  });
  // Separates a resize from a change of `visible`: opening at 400 keeps the form, but going from
  // 400 to 380 while it is open dismisses it. Resizes while hidden are recorded too, so they don't
  // count at the next opening.
  const previousWidth = useRef(width);
  useEffect(() => {
    if (previousWidth.current !== width && visible) dismiss();
    previousWidth.current = width;
  }, [visible, width]);
  // Also covers the switch to the dialog: a window that becomes wide unmounts this component,
  // which hides the drawer and calls `onClose(false)`.
  useEffect(() => () => dismiss(), []);
  return null;
}

const styles = StyleSheet.create({ form: { flex: 1, alignItems: 'center', paddingTop: 24 } });
