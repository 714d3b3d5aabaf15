/*
 * Builds deposit, transfer and withdrawal components that show the Polish division's screens
 * directly, without a regular flow around them.
 */
import { type ComponentProps, type ComponentType } from 'react';
import { ZelmoMobileDeposit, ZelmoMobileTransfer, ZelmoMobileWithdrawal } from '~/funding-frontend';
import { type FundingHostProps, FundingRoot, useFundingFlow } from './FundingRoot';
import { useDismissScreen } from './hostDispatch';

/**
 * Call this at module level: each call creates a new component type, and React would remount the
 * screen if that happened during rendering.
 */
const wrapped = (Screen: ComponentType<ComponentProps<typeof ZelmoMobileDeposit>>) =>
  function ZelmoWrapper(props: FundingHostProps) {
    return (
      <FundingRoot>
        <Screen {...useFundingFlow(props)} onClose={useDismissScreen()} />
      </FundingRoot>
    );
  };

export const ZelmoDeposit = wrapped(ZelmoMobileDeposit);
export const ZelmoTransfer = wrapped(ZelmoMobileTransfer);
export const ZelmoWithdrawal = wrapped(ZelmoMobileWithdrawal);
