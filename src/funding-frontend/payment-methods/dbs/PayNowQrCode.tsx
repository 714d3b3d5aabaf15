/*
 * Loads the content of a PayNow code for an account, draws it on the screen and, where allowed,
 * lets the user save or share it as a PNG image. `PayNowQrCode` owns the loading and passes the
 * same text to the drawn code and to the button, so the exported image has the same content as the
 * one displayed. The button stays disabled until that text has arrived. Exporting has its own
 * error handling, separate from that of loading.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  Spinner,
  SpinnerSize,
  ToastAlignment,
  ToastPlacement,
  useTheme,
  useToasts,
} from '~/design-system/funding';
import { LoadFailed, useLoadData } from '~/page-kit';
import { shareFile } from '~/platform/files';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useLogger } from '../../core/logging/useLogger';
import { message } from '../../translations';
import { QrCode } from '../../ui-kit/tools/QrCode';
import { createQrCodePng } from './createQrCodePng';
import { useDBSPayNow } from './useDBSPayNow';

const QR_CODE_TOAST_ID = 'TORVEK_QRPAY';

/** iOS share sheet options that don't open a banking app. */
const excludedActivityTypes = [
  'com.apple.UIKit.activity.PostToFacebook',
  'com.apple.UIKit.activity.PostToTwitter',
  'com.apple.UIKit.activity.PostToWeibo',
  'com.apple.UIKit.activity.Message',
  'com.apple.UIKit.activity.Mail',
  'com.apple.UIKit.activity.AssignToContact',
  'com.apple.UIKit.activity.SaveToCameraRoll',
  'com.apple.UIKit.activity.AddToReadingList',
  'com.apple.UIKit.activity.PostToFlickr',
  'com.apple.UIKit.activity.PostToVimeo',
  'com.apple.UIKit.activity.PostToTencentWeibo',
  'com.apple.UIKit.activity.OpenInIBooks',
  'com.apple.reminders.RemindersEditorExtension',
];

/**
 * QR code for a payment into the account. On phones, the code can be saved, because a phone can't scan its own screen.
 */
export function PayNowQrCode({ accountId, canBeSaved }: { accountId: string; canBeSaved: boolean }) {
  const { lang } = useLocale();
  const { getQRCodeData } = useDBSPayNow();
  const { withErrorHandling } = useErrorHandling();
  // The account ID is a dependency, so that another account gets its own code. `getQRCodeData`
  // rejects when the response has no code, because an undefined result would look like loading and
  // leave the spinner on the screen.
  const { data, failed, retry } = useLoadData(() => withErrorHandling(getQRCodeData(accountId)), [accountId]);
  // Replaces the download button as well, as there is nothing to save until a retry succeeds.
  if (failed) return <LoadFailed onRetry={retry} />;
  return (
    <View style={styles.code}>
      {data ? (
        <QrCode text={data} size={128} aria-label={lang(message('dbs.payNow.qrCode'))} />
      ) : (
        <Spinner size={SpinnerSize.Large} />
      )}
      {canBeSaved && <DownloadQrCodeButton text={data} />}
    </View>
  );
}

function DownloadQrCodeButton({ text }: { text?: string }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { track } = useAnalytics();
  const { logError } = useLogger();
  const toasts = useToasts();

  const showSavedToast = () =>
    toasts.show({
      id: QR_CODE_TOAST_ID,
      icon: IconName.AlertSuccess,
      iconColor: colors.interactiveSuccess,
      message: lang(message('dbs.payNow.downloaded')),
      timeout: 5000,
      placement: ToastPlacement.Bottom,
      alignment: ToastAlignment.Right,
    });
  // Handles its own errors, which is why the button can call it without awaiting the result.
  const save = async (code: string) => {
    try {
      // The image is created inside the `try`, so a failure to encode the text is logged in the
      // same way as a failure to share the file.
      const outcome = await shareFile('paynow-qr-code.png', createQrCodePng(code), 'image/png', {
        excludedActivityTypes,
      });
      // Closing the share sheet without choosing anything is a normal outcome and not an error,
      // but then nothing was saved and the toast would be untrue. The event is tracked for a
      // dismissed sheet too, and is skipped just when an error is thrown.
      if (outcome !== 'dismissed') showSavedToast();
      void track(events.PAYNOW_QRCODE_DOWNLOAD);
    } catch (error) {
      // The user sees no message here; the button stays usable for another attempt.
      logError('Error while downloading qrcode', error);
    }
  };
  return (
    <Button
      type={ButtonType.Primary}
      size={ButtonSize.Large}
      title={lang(message('dbs.payNow.download')).toUpperCase()}
      disabled={!text}
      onPress={() => text && void save(text)}
    />
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center', gap: GridBasis } });
