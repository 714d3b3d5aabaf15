/*
 * Shows a modal with a support heading, a fixed list of questions and answers, and a close button.
 * It holds no state of its own: the parent decides through `visible` whether it is open, and both
 * the modal's close control and the button below the list call the same `onClose`. The texts are
 * kept as message descriptors and translated on rendering.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  ModalSize,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { CAREDESK, HELP_URL } from '../../core/settings/constants';
import { FundingModal } from '../../ui-kit/FundingModal';
import { InlineLink } from '../../core/ui/InlineLink';

const helpMessages = commonMessages.braintreeHelp;
/**
 * Holds descriptors instead of translated text, because `lang` is available only inside the
 * component. The order here is the order on screen. Each question's `id` becomes the React key, so
 * no two entries may share a question.
 */
const questions = [
  { question: helpMessages.cardExpiredQuestion, answer: helpMessages.cardExpiredAnswer },
  { question: helpMessages.cardNoLongerValidQuestion, answer: helpMessages.cardNoLongerValidAnswer },
  { question: helpMessages.cardClosedQuestion, answer: helpMessages.cardClosedAnswer },
];

type Props = { visible: boolean; onClose: () => void };

/** Help for users whose card has changed since they paid with it. */
export function BraintreeHelpModal({ visible, onClose }: Props) {
  const { lang } = useLocale();
  // Passed to `lang` with each answer, so that a message can place the link inside its sentence.
  // The link displays `CAREDESK` but points to `HELP_URL`.
  const email = <InlineLink url={HELP_URL}>{CAREDESK}</InlineLink>;
  return (
    <FundingModal visible={visible} size={ModalSize.Medium} showCloseButton onClose={onClose}>
      <ScrollView contentContainerStyle={styles.column}>
        <View>
          <Text size={TextSize.size12} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
            {lang(commonMessages.support)}
          </Text>
          <Text role="heading" aria-level={2} size={TextSize.size20} weight={TextWeight.Bold}>
            {lang(helpMessages.withdrawalHelpTitle)}
          </Text>
        </View>
        {questions.map(({ question, answer }) => (
          <View key={question.id} style={styles.entry}>
            <Text role="heading" aria-level={3} weight={TextWeight.Bold}>
              {lang(question)}
            </Text>
            <Text size={TextSize.size14} variant={TextVariant.Secondary}>
              {lang(answer, { email })}
            </Text>
          </View>
        ))}
        <Button
          type={ButtonType.Secondary}
          size={ButtonSize.Medium}
          title={lang(commonMessages.close)}
          onPress={onClose}
        />
      </ScrollView>
    </FundingModal>
  );
}

const styles = StyleSheet.create({
  column: { gap: 3 * GridBasis, paddingBottom: 2 * GridBasis },
  entry: { gap: GridBasis },
});
