/*
 * Renders a sheet with a fixed heading, an explanation and a close button. The two explanation
 * messages form a single text block, and only this block scrolls, so the heading and the button
 * stay in place however long the translation is.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextWeight,
  useLocale,
} from '~/design-system';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { useScrollOverflow } from '../../screen-kit/sheets/useScrollOverflow';
import { type Promotion } from './promotions';

/** Sheet that explains why the user has to apply for access to an asset class. */
export function PromotionExplanation({ explanation, onModalClose }: SheetProps & Pick<Promotion, 'explanation'>) {
  const { lang } = useLocale();
  // Scrolling is turned on only if the text is too long for the sheet. The scroll view also needs
  // the props from the same hook call.
  const { isTooLong, scrollProps } = useScrollOverflow();
  // The order matters: the first message is shown in bold, and the second follows after an empty
  // line.
  const [summary, details] = explanation;
  return (
    <>
      <Text
        role="heading"
        aria-level={2}
        size={TextSize.size16}
        weight={TextWeight.Bold}
        align={TextAlign.Center}
        style={styles.title}
      >
        {lang('share_cfds_promo_question')}
      </Text>
      <Divider />
      <ScrollView scrollEnabled={isTooLong} {...scrollProps} contentContainerStyle={styles.texts}>
        <Text size={TextSize.size16} lineHeight={1.5}>
          <Text size={TextSize.size16} weight={TextWeight.Bold} lineHeight={1.5}>
            {lang(summary)}
          </Text>
          {`\n\n${lang(details)}`}
        </Text>
      </ScrollView>
      <View style={styles.button}>
        <Button type={ButtonType.Secondary} size={ButtonSize.Medium} title={lang('close')} onPress={onModalClose} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { padding: 2 * GridBasis },
  texts: { padding: 2 * GridBasis },
  button: { padding: 2 * GridBasis },
});
