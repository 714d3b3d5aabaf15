import { type ReactElement } from 'react';
import { DoubleTapShield } from '~/design-system';

type Props = { route: { name: string }; children: ReactElement };

/**
 * These routes don't need protection against double taps, because the home screen doesn't open in response to a press,
 * and sheets have their own shield.
 */
const unshieldedRoutes = ['Home', 'ModalDrawer'];

/**
 * Wrapper that protects a screen against double taps. If the first tap opens or closes a screen, the second one has no
 * effect on the screen that appears.
 */
export const ScreenWithDoubleTapShield = ({ route, children }: Props) =>
  unshieldedRoutes.includes(route.name) ? (
    children
  ) : (
    <>
      {children}
      <DoubleTapShield />
    </>
  );
