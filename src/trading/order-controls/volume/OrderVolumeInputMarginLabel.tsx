/*
 * Shows a small underlined margin caption that calls the given `onPress` when tapped.
 */
import { Text, TextAlign, TextDecorator, TextSize, TextTransform, TextVariant, useLocale } from '~/design-system';
import { SMALL_TEXT_TOUCH_PADDING } from '../input-row/inputRowDimensions';

/** Label that opens an explanation of the required margin. */
export function OrderVolumeInputMarginLabel({ onPress }: { onPress?: () => void }) {
  const { lang } = useLocale();
  // The negative margin pulls the caption 3 points towards the text above. It comes last in the
  // style array so that it overrides a top margin from the touch padding.
  return (
    <Text
      size={TextSize.size10}
      variant={TextVariant.Secondary}
      align={TextAlign.Center}
      transform={TextTransform.Uppercase}
      decorator={TextDecorator.Underline}
      onPress={onPress}
      style={[SMALL_TEXT_TOUCH_PADDING, { marginTop: -3 }]}
    >
      {lang('margin')}
    </Text>
  );
}
