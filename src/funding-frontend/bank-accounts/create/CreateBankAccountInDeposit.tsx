/*
 * Embeds the form for adding a bank account in the deposit flow and translates its callbacks into
 * actions for the deposit state. The selected payment method decides whether the form is limited
 * to the country for instant verification and whether an information banner is displayed. The
 * form's banner actions pass through a wrapper supplied by `useAchInfoBanner`, which needs to know
 * whether its own banner has been replaced.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BannerType, GridBasis } from '~/design-system/funding';
import { AppMode, type BannerAction, BannerActionType, BannerContext, useAppMode, useBannerDispatch } from '~/page-kit';
import { TransferMethod } from '../../core/accounts/TransferMethod';
import { BackButton } from '../../ui-kit/BackButton';
import { CardProfileBannerContentType } from '../card-profiles/bannerCatalogue';
import { CardProfileBannerContentManager } from '../card-profiles/CardProfileBannerContent';
import { type BankAccount, BANNER_ID, INSTANT_VERIFICATION_COUNTRY } from '../records/bankAccount';
import { TransferType } from '../records/featureTypes';
import { CreateBankAccountParameters } from './CreateBankAccountParameters';

type Props = {
  /** Parts of the deposit state that this step needs. */
  state: {
    depositDetails: {
      selectedPaymentMethod?: { method?: string } | null;
      selectedAccount?: { display_account_id?: string } | null;
    };
  };
  dispatch: (
    action:
      | { type: 'BANK_ACCOUNT_CREATED'; payload: BankAccount }
      | { type: 'SET_BANK_ACCOUNTS' | 'SET_ACH_BANK_ACCOUNTS'; payload: null }
      | { type: 'GO_BACK' },
  ) => void;
  onCancel?: () => void;
  onClose?: (isOpen: boolean) => void;
  /** Called after an account has been added. Used by layouts that show the form on top of the deposit page. */
  onCreateInDeposit?: () => void;
  isModal?: boolean;
  isDropdown?: boolean;
};

/** Deposit step for adding a bank account, which is then selected. */
export function CreateBankAccountInDeposit({
  state,
  dispatch,
  onCancel,
  onClose,
  onCreateInDeposit,
  isModal = false,
  isDropdown = false,
}: Props) {
  const { selectedPaymentMethod, selectedAccount } = state.depositDetails;
  // False if no payment method is selected; the user can then choose the country freely.
  const isAch = selectedPaymentMethod?.method === TransferMethod.PayflowACH;
  // The back button below appears only outside this app mode and if the form is neither in a modal
  // nor in a dropdown. It dispatches `GO_BACK` alone, whereas `finish` also calls `onClose`.
  const isInApp = useAppMode() === AppMode.Halvix;
  const showBanner = useAchInfoBanner(isAch);

  // Without an account, this only goes back and calls `onClose`. With one, the account is
  // dispatched before `GO_BACK`, and `onCreateInDeposit` runs before `onClose`.
  const finish = (account?: BankAccount) => {
    if (account) dispatch({ type: 'BANK_ACCOUNT_CREATED', payload: account });
    dispatch({ type: 'GO_BACK' });
    if (account) onCreateInDeposit?.();
    onClose?.(false);
  };
  // Both lists are set to null, whichever payment method is selected, because the new account may
  // belong in either of them.
  const refetchLists = () => {
    dispatch({ type: 'SET_BANK_ACCOUNTS', payload: null });
    dispatch({ type: 'SET_ACH_BANK_ACCOUNTS', payload: null });
  };
  return (
    <BannerContext value={showBanner}>
      <CreateBankAccountParameters
        formInComponent
        {...{ isModal, isDropdown, onCancel }}
        preselectedCountry={isAch ? INSTANT_VERIFICATION_COUNTRY : undefined}
        isCountrySelectDisabled={isAch}
        transferType={TransferType.Deposit}
        accountId={selectedAccount?.display_account_id}
        goBack={finish}
        onListsOutdated={refetchLists}
      />
      {!isInApp && !isModal && !isDropdown && (
        <View style={styles.back}>
          <BackButton onPress={() => dispatch({ type: 'GO_BACK' })} />
        </View>
      )}
    </BannerContext>
  );
}

/**
 * Shows a banner with the ACH requirements while the step is mounted. Returns a function that dispatches other banner
 * actions. A banner that replaces this one stays when the step is unmounted, because it shows the outcome.
 */
function useAchInfoBanner(isAch: boolean) {
  // This hook runs in the component that renders the `BannerContext` provider, so it is above that
  // provider and doesn't get its own wrapper back here.
  const dispatch = useBannerDispatch();
  // True while the banner with `BANNER_ID` is the one added by `show`. It is a ref because the
  // cleanup needs the latest value and a change doesn't have to render anything.
  const isShown = useRef(false);

  const show = useEffectEvent(() => {
    isShown.current = true;
    dispatch({
      type: BannerActionType.ADD_BANNER,
      payload: {
        id: BANNER_ID,
        type: BannerType.Information,
        contentDeprecated: (
          <CardProfileBannerContentManager
            bannerContentType={CardProfileBannerContentType.BANK_ACCOUNT_ACH_PLAID_INFO}
          />
        ),
      },
    });
  });
  const hide = useEffectEvent(() => {
    if (isShown.current) dispatch({ type: BannerActionType.REMOVE_BANNER, payload: BANNER_ID });
  });
  // The cleanup also runs if `isAch` becomes false while the step is open. `show` and `hide` are
  // effect events, so a new `dispatch` function doesn't add the banner again.
  useEffect(() => {
    if (!isAch) return undefined;
    show();
    return () => hide();
  }, [isAch]);

  return (action: BannerAction) => {
    // For example, if the form adds a banner with the same ID to report a result, the flag becomes
    // false and `hide` leaves that banner alone. Banners with other IDs don't change the flag.
    if (action.type === BannerActionType.ADD_BANNER && action.payload?.id === BANNER_ID) isShown.current = false;
    dispatch(action);
  };
}

const styles = StyleSheet.create({ back: { marginTop: 2 * GridBasis } });
