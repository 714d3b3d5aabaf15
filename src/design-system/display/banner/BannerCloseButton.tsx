/*
 * Renders a banner's close button, which closes on press-out instead of waiting for a completed
 * press. A touch fires press-in, press-out and, if it ends on the button, press, so a flag shared
 * by the handlers keeps the last event from closing a second time. A press without a touch skips
 * the first two and closes through the press handler.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colorTransition } from '../../controls/colorTransition';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { useHighlight } from '../../controls/useHighlight';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { shieldAgainstDoubleTap } from '../../foundations/root/useShield';
import { useTheme } from '../../foundations/theme/useTheme';

/** Close button that fires even if the finger slides off it. */
export function BannerCloseButton({ onPress: onClose, testID }: { onPress: () => void; testID?: string }) {
  const { colors } = useTheme();
  // With only an icon given, the name is its translated label, or the icon's own name if there is
  // no translation.
  const name = useAccessibilityLabel({ icon: IconName.Close });
  const { isHighlighted, highlightProps } = useHighlight();
  // A ref instead of state, because the handlers need the value at once and nothing rendered
  // depends on it.
  const wasTouched = useRef(false);
  const onPress = () => {
    shieldAgainstDoubleTap();
    onClose();
  };
  return (
    <Pressable
      {...highlightProps}
      role="button"
      aria-label={name}
      hitSlop={2}
      onPressIn={() => {
        wasTouched.current = true;
        // The handlers here replace those spread from `highlightProps`, so they have to pass the
        // event on. In browsers there is none to call, as the highlight follows the pointer there.
        highlightProps.onPressIn?.();
      }}
      onPressOut={() => {
        highlightProps.onPressOut?.();
        onPress();
      }}
      // Screen readers and voice control trigger a press without a touch.
      onPress={() => {
        if (!wasTouched.current) onPress();
        wasTouched.current = false;
      }}
      testID={testID}
      style={[
        styles.button,
        colorTransition,
        { backgroundColor: isHighlighted ? colors.interactiveTertiaryHover : colors.transparent },
      ]}
    >
      <Icon name={IconName.Close} color={colors.iconLight} />
    </Pressable>
  );
}

/**
 * Together with the hit slop of 2 on each side, the touch area is 40 + 2 + 2 = 44 pixels wide and
 * high.
 */
const styles = StyleSheet.create({
  button: { width: 40, height: 40, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
});
