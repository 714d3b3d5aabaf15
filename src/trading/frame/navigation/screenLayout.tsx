import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentProps } from 'react';
import { DoubleTapShieldContainer } from '~/design-system';
import { ShieldedScreen } from './ShieldedScreen';

/** Returns the options for presenting a screen on its stack. */
export const getPresentationOptions = (
  presentation: 'card' | 'modal' | 'fullScreenModal',
): NativeStackNavigationOptions => ({
  presentation,
});

/**
 * Phones hide covered screens and move the focus automatically. Each screen needs its own shield container, because iOS
 * displays it above the containers of other screens.
 */
export const screenLayout = (props: ComponentProps<typeof ShieldedScreen>) => (
  <DoubleTapShieldContainer>
    <ShieldedScreen {...props} />
  </DoubleTapShieldContainer>
);
