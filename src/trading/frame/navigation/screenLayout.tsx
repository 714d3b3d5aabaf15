import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentProps } from 'react';
import { DoubleTapShieldContainer } from '~/design-system';
import { ShieldedScreen } from './ShieldedScreen';

/** How a screen comes to lie on its stack. */
export const getPresentationOptions = (
  presentation: 'card' | 'modal' | 'fullScreenModal',
): NativeStackNavigationOptions => ({
  presentation,
});

/** On phones the system covers a screen and moves the focus. An iPhone also lays it above all shields of the others. */
export const screenLayout = (props: ComponentProps<typeof ShieldedScreen>) => (
  <DoubleTapShieldContainer>
    <ShieldedScreen {...props} />
  </DoubleTapShieldContainer>
);
