import { Text, TextAlign, TextDecorator, TextSize, TextTransform, TextVariant, useLocale } from '~/design-system';
import { TOUCH_AROUND } from '../input-row/measures';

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
      style={[TOUCH_AROUND, { marginTop: -3 }]}
    >
      {lang('margin')}
    </Text>
  );
}
