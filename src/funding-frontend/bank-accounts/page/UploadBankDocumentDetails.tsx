/*
 * Decides what an unconfirmed account shows about its bank statement: a retry button, a spinner, a
 * notice that the statement is in progress or a request to upload one. The caller does the loading
 * and passes the result in as flags. Control goes back to it through `refreshDetails`, which the
 * retry button and the upload banner both receive. `InProgressBanner` needs no props and links to
 * the help page and the deposit page.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { LoadFailed, useNavigate } from '~/page-kit';
import { InlineNotificationActionComponent } from '../../core/notifications/InlineNotificationActionComponent';
import { CAREDESK, HELP_URL } from '../../core/settings/constants';
import { useSettings } from '../../core/settings/SettingsProvider';
import { useRedirects } from '../../core/ui/useRedirects';
import { FundingAppBarMessages } from '../../ui-kit/appBarMessages';
import { CollapsibleArea } from '../../ui-kit/CollapsibleArea';
import { type BankAccountStatus } from '../records/bankAccount';
import { BankAccountPageMessages as messages } from '../records/bankAccountMessages';
import { isConfirmed } from '../records/bankAccountRules';
import { ActionRequiredBanner } from '../upload/ActionRequiredBanner';

type Props = {
  accountId: number;
  status: BankAccountStatus;
  /** Whether a statement is waiting for review. */
  hasDocuments: boolean;
  /**
   * True during the first load and during reloads, so `hasDocuments` may still describe the
   * previous response.
   */
  isLoading: boolean;
  hasFailed: boolean;
  refreshDetails: () => void;
};

/** Asks for a statement if the account isn't confirmed, or shows that the statement is being reviewed. */
export function UploadBankDocumentDetails({
  accountId,
  status,
  hasDocuments,
  isLoading,
  hasFailed,
  refreshDetails,
}: Props) {
  // The order of the checks matters. A confirmed account shows nothing, whatever the flags say. A
  // failure comes before loading, because `isLoading` stays true after a failed first load and the
  // spinner would otherwise hide the retry button.
  if (isConfirmed(status)) return null;
  if (hasFailed) return <LoadFailed onRetry={refreshDetails} />;
  // During the first load `hasDocuments` is false even if a statement exists. Keeping the area
  // closed until the response arrives avoids asking for a statement that has already been
  // uploaded.
  return (
    <View style={styles.area}>
      {isLoading && (
        <View style={styles.loading}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      <CollapsibleArea isOpen={!isLoading}>
        {hasDocuments ? (
          <InProgressBanner />
        ) : (
          <ActionRequiredBanner accountId={accountId} refreshDetails={refreshDetails} />
        )}
      </CollapsibleArea>
    </View>
  );
}

export function InProgressBanner() {
  const { lang } = useLocale();
  const { redirectTo } = useRedirects();
  const { depositPath } = useSettings().paths;
  const navigate = useNavigate();
  // The bold phrase and the help link are passed to `lang` as elements, so each translation can
  // place them where its word order needs them.
  return (
    <InlineNotification
      status={InlineNotificationStatus.Informational}
      type={InlineNotificationType.Multiline}
      title={lang(messages.bankDocumentUploaded, { status: lang(messages.withdrawalStatusInProgress) })}
      body={lang(messages.withdrawalStatusInProgressDescriptionParagraph1, {
        depositWithdraw: (
          <Text size={TextSize.size14} weight={TextWeight.Bold}>
            {lang(messages.withdrawalStatusInProgressDescriptionParagraph1DepositWithdraw)}
          </Text>
        ),
        caredesk: (
          <Text
            size={TextSize.size14}
            weight={TextWeight.Medium}
            variant={TextVariant.Info}
            onPress={() => void redirectTo(HELP_URL)}
          >
            {CAREDESK}
          </Text>
        ),
      })}
      links={[
        <InlineNotificationActionComponent
          key="manage"
          title={lang(FundingAppBarMessages.appBarFundingManageFunds)}
          onPress={() => navigate(depositPath)}
        />,
      ]}
    />
  );
}

/**
 * The minimum height equals the spinner's 100, so the area doesn't shrink below that when the
 * spinner disappears and the banner opens.
 */
const styles = StyleSheet.create({
  area: { minHeight: 100, marginBottom: GridBasis },
  loading: { height: 100, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
});
