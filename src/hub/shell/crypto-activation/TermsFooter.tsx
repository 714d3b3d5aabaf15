/*
 * Renders the end of the terms form: a sentence about confirming, the two buttons and the
 * disclaimer. It holds no state; the parent decides when confirming is possible and handles both
 * presses. `TermsAndConditions` places it either in a fixed footer or within the scrolled text, so
 * it must not depend on its surroundings for its layout.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { termsMessages } from './termsMessages';

/**
 * `isConfirmEnabled` affects only the confirm button; the user can cancel at any time.
 */
type Props = { onConfirm: () => void; onCancel: () => void; isConfirmEnabled: boolean };

export function ButtonsContainer({ onConfirm, onCancel, isConfirmEnabled }: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  // Passed to `lang` as an element, so the word is bold wherever a translation puts it in the
  // sentence.
  const confirm = (
    <Text size={TextSize.size14} weight={TextWeight.Bold}>
      {lang(termsMessages.confirm)}
    </Text>
  );
  // Gives both buttons the same width: the full row in small windows, otherwise 403 pixels.
  const box = isSmallOrLess ? styles.whole : styles.button;
  return (
    <View style={styles.container}>
      <Text size={TextSize.size14} align={TextAlign.Center}>
        {lang(termsMessages.confirmInformation, { confirm })}
      </Text>
      <View style={box}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang(termsMessages.confirmButton)}
          disabled={!isConfirmEnabled}
          onPress={onConfirm}
        />
      </View>
      <View style={box}>
        <Button
          type={ButtonType.Tertiary}
          size={ButtonSize.Large}
          title={lang(termsMessages.cancelButton)}
          onPress={onCancel}
        />
      </View>
      <Text
        size={isSmallOrLess ? TextSize.size12 : TextSize.size14}
        variant={TextVariant.Secondary}
        align={TextAlign.Center}
        transform={TextTransform.Uppercase}
      >
        {lang(termsMessages.disclaimer)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: GridBasis },
  whole: { width: '100%' },
  button: { width: 403 },
});
