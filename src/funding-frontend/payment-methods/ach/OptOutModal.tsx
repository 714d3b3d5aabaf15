/*
 * Puts the decision to opt out into a small modal with two buttons. Cancel, closing the modal and,
 * on hosts other than a phone, touching the overlay lead to `onCancel`, so `onOptOut` is reached
 * only through the confirm button. The component keeps no state and doesn't carry out the opt-out
 * itself.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  ModalSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { useHostType } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { message } from '../../translations';
import { FundingModal } from '../../ui-kit/FundingModal';

/**
 * The parent owns `visible`. Nothing here changes it, so the parent has to do so after either
 * callback for the modal to close.
 */
type Props = { visible: boolean; onOptOut: () => void; onCancel: () => void };

/** Asks for confirmation when the user opts out of an instant credit. */
export function OptOutModal({ visible, onOptOut, onCancel }: Props) {
  const { lang } = useLocale();
  // Host types other than `phone` count as web here, which decides whether a touch outside the
  // modal closes it.
  const isWeb = useHostType() !== 'phone';
  return (
    <FundingModal
      visible={visible}
      size={ModalSize.Small}
      showCloseButton
      closeOnTouchOverlay={isWeb}
      onClose={onCancel}
    >
      <Text role="heading" aria-level={2} weight={TextWeight.Medium}>
        {lang(message('ach.optOutTitle'))}
      </Text>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.description}>
        {lang(message('ach.optOutDescription'))}
      </Text>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            testID="optOutCancel"
            type={ButtonType.Secondary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.cancel)}
            onPress={onCancel}
          />
        </View>
        <View style={styles.button}>
          <Button
            testID="optOutConfirm"
            type={ButtonType.Primary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.optOut)}
            onPress={onOptOut}
          />
        </View>
      </View>
    </FundingModal>
  );
}

const styles = StyleSheet.create({
  description: { maxWidth: 416, marginTop: 3 * GridBasis },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: GridBasis, marginTop: 4 * GridBasis },
  button: { width: 124 },
});
