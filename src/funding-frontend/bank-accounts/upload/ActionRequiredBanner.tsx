import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
} from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { BankAccountPageMessages } from '../records/bankAccountMessages';
import { useBankAccounts } from '../records/useBankAccounts';
import { useUploadFile } from './useUploadFile';

type Props = { accountId: number; refreshDetails: () => void };

/** Asks the user for a statement to confirm the bank account. */
export function ActionRequiredBanner({ accountId, refreshDetails }: Props) {
  const { lang } = useLocale();
  const { updateAccount } = useBankAccounts();
  const { UploadFile, isUploaded, onUpload } = useUploadFile(refreshDetails);
  return (
    <View style={styles.banner}>
      <InlineNotification
        status={InlineNotificationStatus.Warning}
        type={InlineNotificationType.Multiline}
        title={lang(commonMessages.uploadBankStatementTitle)}
        body={lang(BankAccountPageMessages.statusActionRequiredDescription)}
      />
      <UploadFile title={lang(commonMessages.bankStatement)} />
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(commonMessages.upload)}
        disabled={!isUploaded}
        onPress={() => void onUpload((name, data) => updateAccount(accountId, name, data))}
        testID="uploadButton"
      />
    </View>
  );
}

const styles = StyleSheet.create({ banner: { gap: 2 * GridBasis } });
