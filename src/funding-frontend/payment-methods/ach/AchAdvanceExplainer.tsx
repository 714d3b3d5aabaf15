/*
 * Renders a link, or a small button on small screens, that opens a modal with questions and
 * answers about instant ACH deposits. The texts are built on each render from translations, with
 * the user's formatted allowance and bold parts inserted. A single state flag controls the modal:
 * show sets it, and both the modal's own close and the OK button clear it through hide.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  formatCurrencyNumber,
  GridBasis,
  Modal,
  ModalSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { commonMessages } from '../../core/locales/commonMessages';
import { message } from '../../translations';
import { BoldText } from '../../core/ui/InlineLink';
import { type AchAdvanceProps } from './AchAdvanceInfoContainer';

/** Link to an FAQ about instant deposits. */
export function AchAdvanceExplainer({ instantAchCreditAllowance, currency }: AchAdvanceProps) {
  const { lang, locale } = useLocale();
  const { track } = useAnalytics();
  const { isSmallOrLess } = useResponsive();
  // Caps the modal's content to the window. At a height of 900 it gets the full 706, because 900 -
  // 64 = 836 is larger; at 600 it gets 536 and the rest scrolls.
  const { height, width } = useWindowDimensions();
  const [isShown, setIsShown] = useState(false);
  const hide = () => setIsShown(false);
  const show = () => {
    // The tracking result isn't awaited, so the modal opens without waiting for it.
    void track(events.ACH_ADVANCE_EXPLAINER);
    setIsShown(true);
  };

  // Formatted for the user's locale with both the currency sign and the code, then inserted in
  // bold into the answer about the instant amount.
  const limit = formatCurrencyNumber(instantAchCreditAllowance, {
    currencyCode: currency,
    locale,
    showCurrencySign: true,
    showCurrencyCode: true,
  });
  // Shared by the two answers with an example. The name matters, because the shorthand property
  // passes it to lang as the placeholder's name.
  const forExampleBold = <BoldText>{lang(message('achAdvanceExplainer.forExample'))}</BoldText>;
  // Each entry of the inner answers list becomes a paragraph of its own. The translated question
  // serves as the React key, so no two questions may have the same text. Paragraphs can use their
  // index as key, because their order is fixed.
  const answers: readonly { question: string; answers: readonly ReactNode[] }[] = [
    {
      question: lang(message('achAdvanceExplainer.whatIsAchHeader')),
      answers: [
        lang(message('achAdvanceExplainer.whatIsAchDetails'), {
          boldPart: <BoldText>{lang(message('achAdvanceExplainer.whatIsAchDetailsBold'))}</BoldText>,
        }),
      ],
    },
    {
      question: lang(message('achAdvanceExplainer.howMuchInstantlyHeader')),
      answers: [
        lang(message('achAdvanceExplainer.howMuchInstantlyDetails'), { achInstantLimit: <BoldText>{limit}</BoldText> }),
      ],
    },
    {
      question: lang(message('achAdvanceExplainer.canDepositMoreHeader')),
      answers: [
        lang(message('achAdvanceExplainer.canDepositMoreDetails')),
        lang(message('achAdvanceExplainer.canDepositMoreExample'), { forExampleBold }),
      ],
    },
    {
      question: lang(message('achAdvanceExplainer.restrictionsHeader')),
      answers: [
        lang(message('achAdvanceExplainer.restrictionsDetails')),
        lang(message('achAdvanceExplainer.restrictionExample'), { forExampleBold }),
      ],
    },
  ];
  // The same label serves both variants below, the button and the pressable text.
  const link = lang(message('achInfoContainer.detailsLink'));
  return (
    <View style={styles.link}>
      {isSmallOrLess ? (
        <Button stretch={false} type={ButtonType.Secondary} size={ButtonSize.Small} title={link} onPress={show} />
      ) : (
        <Pressable role="button" hitSlop={12} onPress={show}>
          <Text size={TextSize.size14} variant={TextVariant.Info}>
            {link}
          </Text>
        </Pressable>
      )}
      <Modal visible={isShown} size={ModalSize.Small} onClose={hide}>
        <ScrollView
          nestedScrollEnabled
          style={{ height: Math.min(706, height - 64), width: Math.min(486, width - 7 * GridBasis) }}
        >
          {answers.map(({ question, answers: paragraphs }) => (
            <View key={question}>
              <Text role="heading" aria-level={3} weight={TextWeight.Bold} style={styles.question}>
                {question}
              </Text>
              {paragraphs.map((text, index) => (
                <Text key={index} size={TextSize.size14} style={styles.answer}>
                  {text}
                </Text>
              ))}
            </View>
          ))}
          <View style={styles.ok}>
            <Button
              type={ButtonType.Primary}
              size={ButtonSize.Medium}
              title={lang(commonMessages.ok).toUpperCase()}
              onPress={hide}
            />
          </View>
        </ScrollView>
      </Modal>
    </View>
  );
}

/**
 * The flex-start alignment keeps the link at its own width instead of stretching it across the
 * parent column.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: 2 * GridBasis },
  question: { marginBottom: GridBasis },
  answer: { marginBottom: 2 * GridBasis },
  ok: { marginVertical: 2 * GridBasis },
});
