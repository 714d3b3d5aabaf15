import { type ViewStyle } from 'react-native';
import { useTheme } from '~/design-system';
import { ORDER_INPUT_FOCUS_RING_BASE_STYLE } from './inputRowDimensions';

type InputRowState = { disabled?: boolean; hasValidationError: boolean; isInputFocused: boolean };

/** Returns the style for the frame around a row. The error colour takes precedence over the focus colour. */
export function useOrderInputRowFocusRing({ disabled, hasValidationError, isInputFocused }: InputRowState): ViewStyle {
  const { transparent, interactiveError, interactivePrimary } = useTheme().colors;
  const ring = hasValidationError ? interactiveError : isInputFocused ? interactivePrimary : transparent;
  return { ...ORDER_INPUT_FOCUS_RING_BASE_STYLE, borderColor: disabled ? transparent : ring };
}
