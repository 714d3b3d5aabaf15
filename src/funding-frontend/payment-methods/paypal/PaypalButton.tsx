/*
 * Draws the button that starts a PayPal payment, with a hover colour and a faded look while it is
 * disabled.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Theme, useHover } from '~/design-system/funding';
import { PaypalLogo } from '../methods/PaypalLogo';

type Props = { disabled: boolean; onPress: () => void };

/** PayPal's brand colours, the same in both themes. */
const backgroundColors = { resting: '#FFC23A', hovered: '#F2BA38' };

/**
 * The content is a logo without text, so the label is what screen readers announce. The logo is
 * fixed to the light theme because the background colours don't follow the theme either.
 */
export function PaypalButton({ disabled, onPress }: Props) {
  const { isHovered, hoverRef } = useHover();
  return (
    <Pressable
      ref={hoverRef}
      role="button"
      aria-label="PayPal"
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: isHovered ? backgroundColors.hovered : backgroundColors.resting },
        disabled && styles.disabled,
      ]}
    >
      <PaypalLogo width={90} height={24} theme={Theme.Light} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  disabled: { opacity: 0.3 },
});
