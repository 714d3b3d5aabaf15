/*
 * Shows an explanation and the account value it belongs to, with a close button below the
 * scrolling text. The caller supplies finished strings, so the only text conversion done here is
 * for line breaks. `useScrollOverflow` connects the scroll view to the shadow above the button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Box,
  Button,
  ButtonSize,
  ButtonType,
  Divider,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
} from '~/design-system';
import { ScrollShadow } from '../../screen-kit/sheets/ScrollShadow';
import { useScrollOverflow } from '../../screen-kit/sheets/useScrollOverflow';

type Props = {
  title: string;
  /** Line breaks are escaped as a backslash followed by "n". */
  content: string;
  /** Name of the account value. `value` is its formatted amount. */
  label: string;
  value: string;
  onClose: () => void;
};

export function ExplanationDialog({ title, content, label, value, onClose }: Props) {
  const { lang } = useLocale();
  // `scrollProps` must be spread on the scroll view that holds the texts, as `isTooLong` comes
  // from the same hook and decides whether the shadow is drawn.
  const { isTooLong, scrollProps } = useScrollOverflow();
  return (
    <View style={styles.dialog} testID="explanation-dialog">
      <Text role="heading" aria-level={2} size={TextSize.size16} weight={TextWeight.Bold} align={TextAlign.Center}>
        {title}
      </Text>
      <Divider margin={[2, 0]} />
      <ScrollView style={styles.texts} {...scrollProps}>
        <Text size={TextSize.size14}>{content.replaceAll('\\n', '\n')}</Text>
        <Box margin={[4, 0]}>
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {label}
          </Text>
          <Text size={TextSize.size18} weight={TextWeight.Bold}>
            {value}
          </Text>
        </Box>
      </ScrollView>
      <View>
        {isTooLong && <ScrollShadow />}
        <Button
          title={lang('whatis_confirm_button')}
          type={ButtonType.Secondary}
          size={ButtonSize.Large}
          onPress={onClose}
          testID="explanation-dialog-close-button"
        />
      </View>
    </View>
  );
}

/**
 * The texts take only the height they need and shrink to scroll when space runs out. The automatic
 * bottom margin absorbs spare height, which keeps the button at the bottom below short texts.
 */
const styles = StyleSheet.create({
  dialog: { flex: 1, padding: 2 * GridBasis },
  texts: { flexGrow: 0, flexShrink: 1, marginBottom: 'auto' },
});
