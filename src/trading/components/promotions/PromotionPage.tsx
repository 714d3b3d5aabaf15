/*
 * Renders a promotion with a heading, a button to the application page and a question that opens
 * an explanation. The caller supplies the texts, the analytics event and the component for the
 * sheet, so the page itself doesn't know which instruments are locked. The sheet opens through the
 * navigation object of the current screen.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  Illustration,
  IllustrationName,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { openSheet, type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type Promotion } from './promotions';
import { useOpenApplicationPage } from './useOpenApplicationPage';

/**
 * The sheet has this height whatever the length of the translation. PromotionExplanation scrolls
 * text that doesn't fit.
 */
const EXPLANATION_HEIGHT = 480;

type Props = Pick<Promotion, 'heading' | 'subheading' | 'event'> & { Explanation: ComponentType<SheetProps> };

/**
 * Used both as the label of the link and as the name of the sheet. PromotionExplanation shows the
 * same message as its heading, so change them together.
 */
const question = 'share_cfds_promo_question';

/** Page shown instead of an instrument list if the user has to apply for access to these instruments first. */
export function PromotionPage({ heading, subheading, event, Explanation }: Props) {
  const { lang } = useLocale();
  const navigation = useNavigation<MarginNavigation>();
  const { interactivePrimary } = useTheme().colors;
  const inset = useContentColumnInset();
  // Pressing the button sends the event and opens the page without waiting for the tracking
  // request.
  const unlock = useOpenApplicationPage(event);
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingHorizontal: 3 * GridBasis + inset }]}>
      <Illustration name={IllustrationName.Transaction} width={200} height={200} />
      <Text role="heading" aria-level={2} size={TextSize.size24} align={TextAlign.Center}>
        {lang(heading)}
      </Text>
      <Text size={TextSize.size15} variant={TextVariant.Secondary} align={TextAlign.Center} lineHeight={1.4}>
        {lang(subheading)}
      </Text>
      <View>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang('cta_complete_now')}
          fit
          onPress={unlock}
        />
      </View>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={() =>
          openSheet(navigation, { component: Explanation, name: question, height: EXPLANATION_HEIGHT }, {})
        }
        style={styles.question}
      >
        <Icon name={IconName.HelpOutlined} color={interactivePrimary} />
        <Text size={TextSize.size14} variant={TextVariant.Info} style={styles.questionText}>
          {lang(question)}
        </Text>
      </Pressable>
    </ScrollView>
  );
}

/**
 * `flexGrow` makes the content at least as tall as the scroll view. Without it, the automatic top
 * margin of the question would have no free space to use, and the question wouldn't move to the
 * bottom.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 2 * GridBasis, paddingVertical: 3 * GridBasis },
  question: {
    minHeight: 44,
    marginTop: 'auto',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
  },
  questionText: { flexShrink: 1 },
});
