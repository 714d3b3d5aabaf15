/*
 * Wraps the shared number input in the fixed look of a stepper row: transparent, centred, and
 * without its own icon or focus ring. The caller's props are spread first and the fixed ones
 * follow, so a caller can't override the look. An optional footer sits below the field.
 */
import { type ReactNode, type Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import {
  GridBasis,
  Input,
  InputRoundCorners,
  InputSize,
  type InputStatus,
  InputType,
  InputValueAligment,
  InputVariant,
} from '~/design-system';
import { useInputRowFontScale } from './useInputRowFontScale';

type Props = {
  ref?: Ref<TextInput>;
  'aria-label': string;
  value?: number;
  onChange: (value: number | undefined) => void;
  onInvalidEdit?: () => void;
  onFocus: () => void;
  onBlur: () => void;
  precision: number;
  /**
   * Defaults to 0, so a field for negative numbers has to pass its own minimum.
   */
  min?: number;
  max: number;
  placeholder?: string;
  status?: InputStatus;
  roundCorners?: InputRoundCorners;
  showTrailingZeros?: boolean;
  testID?: string;
  footer?: ReactNode;
};

/** Input field between the plus and minus buttons. The surrounding row shows focus and errors. */
export function OrderInputStepperInputColumn({
  min = 0,
  roundCorners = InputRoundCorners.None,
  footer,
  ...field
}: Props) {
  return (
    <View style={styles.column}>
      <View style={styles.field}>
        <Input
          {...field}
          maxFontSizeMultiplier={useInputRowFontScale()}
          type={InputType.Number}
          variant={InputVariant.Transparent}
          size={InputSize.Medium}
          valueAligment={InputValueAligment.Center}
          validationIcon={false}
          useIntrinsicSize
          topTouchPadding={SPACE_ABOVE_TEXT_PX}
          disableFocusRing
          min={min}
          roundCorners={roundCorners}
        />
      </View>
      {footer}
    </View>
  );
}

/** Space between the top of the panel and the text, in pixels. */
const SPACE_ABOVE_TEXT_PX = 14;

/**
 * The negative margin moves the field up by the same 14 pixels that it receives as top touch
 * padding. Change both through the constant, or the text shifts vertically.
 */
const styles = StyleSheet.create({
  column: { flex: 1, minWidth: 0, alignItems: 'center' },
  field: { width: '100%', marginTop: -SPACE_ABOVE_TEXT_PX, alignItems: 'stretch', paddingHorizontal: 0.5 * GridBasis },
});
