import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { type SandboxOptions } from '~sandbox';
import { renderRootScreen } from './renderRootScreen';

export type DepositOptions = Pick<SandboxOptions, 'division' | 'scene'> & {
  /** What funding answers otherwise than usual. */
  funding?: object;
};

/** Opens the deposit of an account in the app. */
export async function openDeposit(account: string, { funding, ...scene }: DepositOptions = {}) {
  const { host, sandbox } = await renderRootScreen('Deposit', { account, sandbox: scene });
  const { control } = sandbox;
  if (funding) control.funding(funding);
  return {
    control,
    sent: (path: string) => control.calls(path).map(({ body }) => body),
    dismissed: () => host.actions.filter(({ type }) => type === 'NATIVE_DISMISS_SCREEN').length,
  };
}

export const press = async (name: string | RegExp) => fireEvent.press(await screen.findByText(name));

/** Presses the button as soon as it can be pressed. */
export async function goOn(name = 'CONTINUE') {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
}

/** Opens the list of methods; gives the chosen one, then all. */
export async function openMethods() {
  await screen.findByTestId('paymentMethodName');
  fireEvent.press(within(screen.getByTestId('paymentMethodSelector')).getByRole('button'));
  await waitFor(() => expect(screen.getAllByTestId('paymentMethodName').length).toBeGreaterThan(1));
  return screen.getAllByTestId('paymentMethodName').map(({ props }) => (props as { children: string }).children);
}

export async function chooseMethod(name: string) {
  await openMethods();
  fireEvent.press(screen.getAllByText(name).at(-1)!);
}
