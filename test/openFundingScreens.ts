import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { type SandboxOptions } from '~sandbox';
import { renderRootScreen } from './renderRootScreen';

export type FundingScreenOptions = Pick<SandboxOptions, 'division' | 'scene'> & {
  /** What funding answers otherwise than usual. */
  funding?: object;
};

/** Opens a screen of funding in the app, for an account. */
async function openFundingScreen(screenName: string, account: string, { funding, ...scene }: FundingScreenOptions) {
  const { host, sandbox } = await renderRootScreen(screenName, { account, sandbox: scene });
  const { control } = sandbox;
  if (funding) control.funding(funding);
  return {
    host,
    control,
    sent: (path: string) => control.calls(path).map(({ body }) => body),
    dismissed: () => host.actions.filter(({ type }) => type === 'NATIVE_DISMISS_SCREEN').length,
  };
}

export const openDeposit = (account: string, options: FundingScreenOptions = {}) =>
  openFundingScreen('Deposit', account, options);

/** Each account holds money that it can give, unless another scene is named. */
export const openWithdrawal = (account: string, options: FundingScreenOptions = {}) =>
  openFundingScreen('Withdrawal', account, { scene: 'idle-money', ...options });

export const pressText = async (name: string | RegExp) => fireEvent.press(await screen.findByText(name));

/** Presses the button as soon as it can be pressed. */
export async function pressWhenEnabled(name = 'CONTINUE') {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button).toBeEnabled());
  fireEvent.press(button);
}

/** Opens the list of methods; gives all of them. */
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
