/*
 * Renders a text button that opens Plaid through the compact launcher. Success and exit both end
 * in `finish`, so the parent gets `onFinish` in either case and can tell them apart only by the
 * argument, which an exit leaves undefined.
 */
import { useLocale } from '~/design-system';
import { Text, TextSize, TextVariant, TextWeight } from '~/design-system/funding';
import { type FundingTradingAccount } from '../../core/accounts/FundingTradingAccount';
import { commonMessages } from '../../core/locales/commonMessages';
import { type BankAccount } from '../records/bankAccount';
import { type TransferType } from '../records/featureTypes';
import { PlaidLinkLauncher } from './PlaidLinkLauncher';

type Props = {
  selectedAccount?: FundingTradingAccount | null;
  onPlaidLoading: (isLoading: boolean) => void;
  /** Called with the new bank accounts, or with undefined if there are none. */
  onFinish: (accounts?: BankAccount[]) => void;
  transferType?: TransferType;
};

export function PlaidGetInstantlyEVerifiedButton({ selectedAccount, onPlaidLoading, onFinish, transferType }: Props) {
  const { lang } = useLocale();
  // The result is delivered first, so the parent already has it when loading ends. The launcher
  // reports its own progress to the same callback, so the parent should tolerate a repeated
  // `false`.
  const finish = (accounts?: BankAccount[]) => {
    onFinish(accounts);
    onPlaidLoading(false);
  };
  return (
    <PlaidLinkLauncher
      smallSize
      accountId={selectedAccount?.display_account_id}
      transferType={transferType}
      onPlaidLoading={onPlaidLoading}
      onSuccessCallback={finish}
      onExitCallback={() => finish()}
    >
      <Text variant={TextVariant.Info} size={TextSize.size16} weight={TextWeight.Medium}>
        {lang(commonMessages.getInstantlyVerified).toUpperCase()}
      </Text>
    </PlaidLinkLauncher>
  );
}
