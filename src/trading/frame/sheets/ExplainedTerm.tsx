/*
 * Stacks a small uppercase label, translated here, above its explanation. The explanation is
 * rendered inside a Text, so callers translate it themselves and can nest a link in it, as the
 * margin sheet does.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { type MessageKey, Text, TextSize, TextTransform, TextVariant, TextWeight, useLocale } from '~/design-system';

/** Name of an account value with an explanation below it. */
export function ExplainedTerm({ label, children }: { label: MessageKey; children: ReactNode }) {
  const { lang } = useLocale();
  return (
    <View>
      <Text
        size={TextSize.size10}
        weight={TextWeight.Bold}
        variant={TextVariant.Secondary}
        transform={TextTransform.Uppercase}
      >
        {lang(label)}
      </Text>
      <Text size={TextSize.size12}>{children}</Text>
    </View>
  );
}
