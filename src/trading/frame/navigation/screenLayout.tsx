import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentProps } from 'react';
import { DoubleTapShieldContainer } from '~/design-system';
import { ScreenWithDoubleTapShield } from './ScreenWithDoubleTapShield';

export const getPresentationOptions = (
  presentation: 'card' | 'modal' | 'fullScreenModal',
): NativeStackNavigationOptions => ({
  presentation,
});

/**
 * Phones hide covered screens and move the focus automatically, so this layout only adds protection against double
 * taps. Each screen has its own shield container, because iOS displays a new screen above the containers of the
 * previous ones.
 */
export const screenLayout = (props: ComponentProps<typeof ScreenWithDoubleTapShield>) => (
  <DoubleTapShieldContainer>
    <ScreenWithDoubleTapShield {...props} />
  </DoubleTapShieldContainer>
);
