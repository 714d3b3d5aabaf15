/*
 * Lets the user type feedback in a modal and hands the text to the caller. `UserFeedbackModal`
 * only puts the modal around `UserFeedbackModalContent`, which keeps the typed text in its own
 * state and reports it when the send button is pressed. Neither of them closes the modal: the
 * caller owns `visible` and has to change it in its callbacks, as `CardProfileErrorFeedbackAction`
 * does with `isOpen`.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Modal,
  ModalSize,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system/funding';
import { getWebStyles } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { BannerActionLink } from './bannerLinks';
import { bannerMessages } from './bannerMessages';

type ContentProps = {
  /**
   * Also serves as the accessible name of both the modal and the text field.
   */
  title: string;
  placeholder: string;
  /**
   * Receives undefined if the field is empty. Text that consists only of spaces is passed on as it
   * is.
   */
  onConfirm: (text?: string) => void;
  /**
   * If omitted, the second button isn't displayed.
   */
  onNoFeedback?: () => void;
};

export const UserFeedbackModal = ({
  visible,
  onClose,
  ...content
}: ContentProps & { visible: boolean; onClose: () => void }) => (
  <Modal visible={visible} onClose={onClose} showCloseButton size={ModalSize.Small} aria-label={content.title}>
    <UserFeedbackModalContent {...content} />
  </Modal>
);

export function UserFeedbackModalContent({ title, placeholder, onConfirm, onNoFeedback }: ContentProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  // Undefined until the first edit, but an empty string once the user has deleted everything. The
  // send button turns both into undefined, so callers have one case to handle.
  const [text, setText] = useState<string>();
  return (
    <View style={styles.content}>
      <Text size={TextSize.size14} weight={TextWeight.Medium} align={TextAlign.Center}>
        {title}
      </Text>
      <TextInput
        multiline
        aria-label={title}
        placeholder={placeholder}
        placeholderTextColor={colors.fontSecondary}
        value={text}
        onChangeText={setText}
        style={[
          styles.field,
          { color: colors.fontPrimary, borderColor: colors.borderDark },
          getWebStyles({ outlineWidth: 0 }),
        ]}
      />
      <Button
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(commonMessages.sendFeedback).toUpperCase()}
        onPress={() => onConfirm(text || undefined)}
      />
      {onNoFeedback && (
        <View style={styles.second}>
          <Button
            type={ButtonType.Secondary}
            size={ButtonSize.Medium}
            title={lang(commonMessages.noFeedback).toUpperCase()}
            onPress={onNoFeedback}
          />
        </View>
      )}
    </View>
  );
}

/** Feedback link for banners about failed scans. The feedback isn't sent anywhere yet. */
export function CardProfileErrorFeedbackAction() {
  const { lang } = useLocale();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <BannerActionLink message={bannerMessages.cardProfileDepositFeedback} action={() => setIsOpen(true)} />
      <UserFeedbackModal
        visible={isOpen}
        onClose={close}
        onConfirm={close}
        title={lang(bannerMessages.cardProfileDepositFeedbackTitle)}
        placeholder={lang(commonMessages.feedbackPlaceHolder)}
      />
    </>
  );
}

/**
 * The two maximum widths differ by 32, which equals the padding on both sides (4 * GridBasis) only
 * while GridBasis is 8.
 */
const styles = StyleSheet.create({
  content: { height: 368, maxWidth: 400, padding: 2 * GridBasis },
  field: {
    height: 224,
    maxWidth: 368,
    marginVertical: 2 * GridBasis,
    padding: 2 * GridBasis,
    borderWidth: 1,
    borderRadius: 4,
    fontFamily: 'System',
    textAlignVertical: 'top',
  },
  second: { marginTop: 2 * GridBasis },
});
