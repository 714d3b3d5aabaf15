import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis, Spinner, SpinnerSize, TextSize } from '~/design-system/funding';
import { LoadFailed } from '~/page-kit';
import { type BankLinkProps } from '~/platform/bankLink';
import { isBankLinkAvailable } from '~/platform/environments';
import { lazyComponent } from '~/platform/lazyComponent';
import { commonMessages } from '../../core/locales/commonMessages';
import { type BankAccount } from '../records/bankAccount';
import { FeatureType, type TransferType } from '../records/featureTypes';
import { PlaidLinkTokenLoader } from './PlaidLinkTokenLoader';
import { usePlaid } from './usePlaid';

/** Loaded on demand, because not every deposit uses Plaid. */
const LazyBankLink = lazyComponent<BankLinkProps>(async () => (await import('~/platform/bankLink')).BankLink);

export type PlaidLinkLauncherProps = {
  children: ReactNode;
  /** Called with the new bank accounts, or with undefined after an expired bank login has been renewed. */
  onSuccessCallback?: (accounts?: BankAccount[]) => void;
  onExitCallback?: () => void;
  /** Shows compact loading indicators, for buttons in a line of text or a banner. */
  smallSize?: boolean;
  /** ID of an expired bank login. If set, Plaid renews this login instead of adding accounts. */
  itemId?: string;
  /** Called when the app starts or stops creating the linked bank accounts. */
  onPlaidLoading?: (isLoading: boolean) => void;
  transferType?: TransferType;
  accountId?: string;
  isFunnel?: boolean;
};

/** Button that opens Plaid. Renders nothing if Plaid isn't available. */
export const PlaidLinkLauncher = (props: PlaidLinkLauncherProps) =>
  isBankLinkAvailable() && <PlaidLauncher {...props} />;

function PlaidLauncher({
  children,
  onSuccessCallback,
  onExitCallback,
  smallSize = false,
  itemId,
  onPlaidLoading,
  transferType,
}: PlaidLinkLauncherProps) {
  const { lang } = useLocale();
  const [isInProgress, setIsInProgress] = useState(false);
  // Preloads the Plaid component while the token is being requested.
  useEffect(() => LazyBankLink.preload?.(), []);
  const { linkToken, hasTokenFailed, retryToken, onPlaidSuccess, onPlaidExit } = usePlaid({
    onSuccessCallback,
    onExitCallback,
    onInProgressChange: (isNow) => {
      setIsInProgress(isNow);
      onPlaidLoading?.(isNow);
    },
    featureType: FeatureType.Deposit,
    transferType,
    itemId,
  });

  if (hasTokenFailed) return <LoadFailed onRetry={retryToken} />;
  if (!linkToken) return <PlaidLinkTokenLoader size={TextSize.size16} centered={!smallSize} />;
  if (isInProgress)
    return (
      <View style={smallSize ? styles.smallSpinner : styles.spinner}>
        <Spinner size={smallSize ? SpinnerSize.Small : SpinnerSize.Large} />
      </View>
    );
  return (
    <View>
      <LazyBankLink
        token={linkToken}
        closeLabel={lang(commonMessages.close)}
        onSuccess={(publicToken, { institution, accounts }) =>
          void onPlaidSuccess(publicToken, institution?.id, accounts, !!itemId)
        }
        onExit={(error, metadata) => void onPlaidExit(error, error?.errorCode, error?.errorType, metadata)}
      >
        {children}
      </LazyBankLink>
    </View>
  );
}

const styles = StyleSheet.create({
  smallSpinner: { width: 20, marginVertical: GridBasis, marginRight: GridBasis },
  spinner: { height: 48, marginRight: GridBasis },
});
