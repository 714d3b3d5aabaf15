import { type ReactElement } from 'react';
import { DoubleTapShield } from '~/design-system';

type Props = { route: { name: string }; children: ReactElement };

/** The home is there from the start, and a sheet looks after itself. */
const unshieldedRoutes = ['Home', 'ModalDrawer'];

/** The second tap on what opens or closes a screen presses nothing on the one that is there by then. */
export const ShieldedScreen = ({ route, children }: Props) =>
  unshieldedRoutes.includes(route.name) ? (
    children
  ) : (
    <>
      {children}
      <DoubleTapShield />
    </>
  );
