import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { type SandboxOptions } from '~sandbox';
import { renderRootScreen } from './renderRootScreen';

export type FundingScreenOptions = Pick<SandboxOptions, 'division' | 'scene'> & {
  /** Overrides for the settings of the simulated funding back end. */
  funding?: object;
};

/** Opens a funding screen in the app for the given account. */
async function openFundingScreen(screenName: string, account: string, { funding, ...scene }: FundingScreenOptions) {
  const { host, sandbox } = await renderRootScreen(screenName, { account, sandbox: scene });
  const { control } = sandbox;
  if (funding) control.funding(funding);
  return {
    host,
    control,
    getRequestBodies: (path: string) => control.calls(path).map(({ body }) => body),
    getDismissCount: () => host.actions.filter(({ type }) => type === 'NATIVE_DISMISS_SCREEN').length,
  };
}

export const openDeposit = (account: string, options: FundingScreenOptions = {}) =>
  openFundingScreen('Deposit', account, options);

/** By default, each account has money that can be withdrawn. */
export const openWithdrawal = (account: string, options: FundingScreenOptions = {}) =>
  openFundingScreen('Withdrawal', account, { scene: 'idle-money', ...options });

export const pressText = async (name: string | RegExp) => fireEvent.press(await screen.findByText(name));

/** Presses a button as soon as it is enabled. */
export async function pressWhenEnabled(name = 'CONTINUE') {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
}

/** Opens the payment method list and returns the names of all methods. */
export async function openPaymentMethods() {
  const selector = await screen.findByTestId('paymentMethodSelector');
  fireEvent.press(await within(selector).findByRole('button', { disabled: false }));
  const getMethodNames = (container: Pick<typeof screen, 'queryAllByTestId'>) =>
    container.queryAllByTestId('paymentMethodName');
  await waitFor(() => expect(getMethodNames(screen).length).toBeGreaterThan(getMethodNames(within(selector)).length));
  return getMethodNames(screen).map(({ props }) => (props as { children: string }).children);
}

export async function choosePaymentMethod(name: string) {
  await openPaymentMethods();
  fireEvent.press(screen.getAllByText(name).at(-1)!);
}
