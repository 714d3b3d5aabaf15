import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  DoubleTapCover,
  GridBasis,
  Spinner,
  SpinnerSize,
} from '~/design-system/funding';
import { commonMessages } from '../core/locales/commonMessages';
import { useScrollToTopOnMount } from '../core/ui/MainLayoutScrollContext';
import { OutcomeUnknownWarning } from './OutcomeUnknownWarning';
import { type PaymentState } from './usePayment';

export type ConfirmPageProps = {
  state: PaymentState;
  onConfirm: () => void;
  onBack?: () => void;
  onCancel?: () => void;
  /** Whether a refused payment can be sent again from this page. */
  retryAfterRefusal?: boolean;
  /** Whether to place the buttons side by side, with the first one on the right. */
  isWide?: boolean;
  labels?: { confirm?: string; back?: string };
  testIDs?: { confirm?: string; back?: string; cancel?: string };
  children: ReactNode;
};

export function ConfirmPage({
  state,
  onConfirm,
  onBack,
  onCancel,
  retryAfterRefusal = false,
  isWide = false,
  labels = {},
  testIDs = {},
  children,
}: ConfirmPageProps) {
  useScrollToTopOnMount();
  const { lang } = useLocale();
  const isSending = state === 'sending';
  const canConfirm = state === 'idle' || (state === 'refused' && retryAfterRefusal);
  // After an unknown outcome, the previous step would let the user send the same payment again.
  const canGoBack = state === 'idle' || state === 'refused';
  const button = (type: ButtonType, title: string, disabled: boolean, onPress: () => void, testID?: string) => (
    <View style={isWide && styles.share}>
      <Button
        type={type}
        size={ButtonSize.Medium}
        title={title.toUpperCase()}
        disabled={disabled}
        onPress={onPress}
        testID={testID}
      />
    </View>
  );
  return (
    <View style={styles.page}>
      {children}
      {isSending && (
        <View style={styles.spinner}>
          <Spinner size={SpinnerSize.Large} />
        </View>
      )}
      {state === 'unknown' && <OutcomeUnknownWarning />}
      <View style={[styles.buttons, isWide && styles.line]}>
        {button(
          ButtonType.Primary,
          labels.confirm ?? lang(commonMessages.confirm),
          !canConfirm,
          onConfirm,
          testIDs.confirm,
        )}
        {onBack &&
          button(ButtonType.Secondary, labels.back ?? lang(commonMessages.back), !canGoBack, onBack, testIDs.back)}
        {onCancel &&
          button(
            onBack ? ButtonType.Tertiary : ButtonType.Secondary,
            lang(commonMessages.cancel),
            isSending,
            onCancel,
            testIDs.cancel,
          )}
      </View>
      {/* "Confirm" may be in the same position as the button that opened this page, so a double tap must not press
          it. */}
      <DoubleTapCover />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 3 * GridBasis, padding: 2 * GridBasis },
  spinner: { height: 6 * GridBasis },
  buttons: { gap: 2 * GridBasis },
  line: { flexDirection: 'row-reverse' },
  share: { flex: 1 },
});
