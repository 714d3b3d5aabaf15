import { Text, TextAlign, TextDecorator, TextSize, TextTransform, TextVariant, useLocale } from '~/design-system';

/** Leads to the explanation of the required margin. */
export function OrderVolumeInputMarginLabel({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  return (
    <Text
      size={TextSize.size10}
      variant={TextVariant.Secondary}
      align={TextAlign.Center}
      transform={TextTransform.Uppercase}
      decorator={TextDecorator.Underline}
      onPress={onPress}
      style={{ marginTop: 2 }}
    >
      {lang('margin')}
    </Text>
  );
}
