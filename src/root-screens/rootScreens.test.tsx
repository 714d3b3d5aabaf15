/*
 * Mounts root screens against a fake host bridge, with the funding and hub packages replaced by
 * mocks. The mocks record the props they receive, so a test can call a callback as the package
 * would and then compare the actions that reached the host. Events go the other way through
 * `host.send`. This covers the adapters between host and packages, not the packages' own screens.
 */
import { act, render } from '@testing-library/react-native';
import { type ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import type * as Funding from '~/funding-frontend';
import type * as Hub from '~/hub';
import { installFakeBridge } from '../app-shell/fakeBridge';
import { registerRootScreens, rootScreens } from './index';

/** Props that the mocked package components have received, by component name. */
const mockReceivedProps: Record<string, Record<string, unknown>> = {};

/**
 * Stores the latest props under the component's name, so a later render or mount overwrites them.
 * Returning the children lets the components nested in a mocked provider render and record their
 * props too.
 */
const mockComponent =
  (name: string) =>
  ({ children, ...properties }: { children?: React.ReactNode }) => {
    mockReceivedProps[name] = properties;
    return children ?? null;
  };

// Jest moves these calls above the imports and accepts outer variables in a factory if their names
// start with `mock`. The factory calls `mockComponent` as soon as it runs, so the package must not
// load before that constant is set. The screens' lazy imports see to this.
jest.mock('~/funding-frontend', () => ({
  HALVIX_ENV: { Dev: 'DEV', UAT: 'UAT', Stage: 'STAGE', Prod: 'PROD' },
  Bootstrap: mockComponent('Bootstrap'),
  Deposit: mockComponent('Deposit'),
  SafeAreaProvider: mockComponent('SafeAreaProvider'),
}));
jest.mock('~/hub', () => ({
  BootstrapHubModule: mockComponent('BootstrapHubModule'),
  HalvixMarketingManager: mockComponent('HalvixMarketingManager'),
  CryptoActivationStatus: mockComponent('CryptoActivationStatus'),
  CryptoActivationForm: mockComponent('CryptoActivationForm'),
  HalvixAddNewAccountForm: mockComponent('HalvixAddNewAccountForm'),
}));

/**
 * Installs the bridge before rendering, so that the screen finds it on mount. Advancing the fake
 * clock by 200 ms inside `act` lets the stored settings and the lazily imported screen arrive
 * before the test reads any props.
 */
async function mount<P extends object>(Screen: ComponentType<P>, properties: P) {
  const host = installFakeBridge({ syncStorage: () => Promise.resolve({ environment: 'STAGING' }) });
  render(<Screen {...properties} />);
  await act(() => jest.advanceTimersByTimeAsync(200));
  return host;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('registers the fifteen root screens by name', () => {
  registerRootScreens();
  // Allows further keys in the registry, whereas the list below must match exactly. Adding,
  // removing or renaming an export in `rootScreens` therefore fails here.
  expect(AppRegistry.getAppKeys()).toEqual(expect.arrayContaining(Object.keys(rootScreens)));
  expect(Object.keys(rootScreens).toSorted()).toEqual([
    'AccountsList',
    'CryptoActivationForm',
    'CryptoOnboardingStatus',
    'DailyFinancing',
    'Deposit',
    'HalvixMarketingManager',
    'InstrumentInfo',
    'NativeScreenComponent',
    'OrderFill',
    'Quenro',
    'Splash',
    'SupportCode',
    'Transactions',
    'Transfer',
    'Withdrawal',
  ]);
});

test('passes the result of a card scan from the host app to the deposit screen', async () => {
  const host = await mount(rootScreens.Deposit, {});
  // The stored environment 'STAGING' reaches the funding package as 'STAGE'.
  expect(mockReceivedProps.Bootstrap).toMatchObject({ env: 'STAGE', locale: 'en', theme: 'dark' });
  const deposit = mockReceivedProps.Deposit as Funding.DepositProps;
  // No account or fund was passed, so the defaults apply: null and live.
  expect(deposit).toMatchObject({ appEnv: 'LIVE', initialAccountId: null });

  const event = { type: 'CARD_SCAN_FINISHED', payload: { status: 'confirmed' } };
  const handler = jest.fn();
  // The test takes the package's part by putting its own listener into the ref. The event must
  // arrive there once and unchanged.
  deposit.dispatchListenerRef.current = handler;
  host.send(event);
  expect(handler.mock.calls).toEqual([[event]]);

  deposit.onCardScan('gallery');
  deposit.onCardScan('scan');
  // The empty `ng_account_id` makes the adapter fall back to the identifier 42, as a string.
  // 'torvek_one' isn't the crypto discriminator, so the type becomes MARL, and the division comes
  // from the user.
  deposit.onRedirectToCardPayment(
    {
      ng_account_id: '',
      account_identifier: 42,
      discriminator: 'torvek_one',
      currency: 'EUR',
      name: 'Euro',
    } as Funding.FundingTradingAccount,
    { division_id: 4 },
  );
  deposit.onNavbarClose();
  expect(host.sent).toEqual([
    { type: 'SHOW_CARD_GALLERY' },
    { type: 'SHOW_CARD_SCAN' },
    {
      type: 'NATIVE_OPEN_CARD_DEPOSIT',
      account: { id: '42', type: 'MARL', currency: 'EUR', name: 'Euro', fund: 'LIVE', division: 4 },
    },
    { type: 'NATIVE_DISMISS_SCREEN' },
  ]);
});

test('updates the marketing banners when the host opens or closes the account list', async () => {
  const host = await mount(rootScreens.HalvixMarketingManager, {});
  // A function, because each render records a new props object and a saved one would keep the old
  // value.
  const banners = () => mockReceivedProps.HalvixMarketingManager as Hub.HalvixMarketingManagerProps;
  // The hub knows two environments, so staging counts as 'Dev' here.
  expect(mockReceivedProps.BootstrapHubModule).toMatchObject({ env: 'Dev', appEnv: 'live' });

  const opened = [banners().accountListOpened];
  for (const type of ['RN_ACCOUNT_SWITCHER_DISMISSED', 'RN_ACCOUNT_SWITCHER_OPENED']) {
    host.send({ type });
    opened.push(banners().accountListOpened);
  }
  // The callback changes state, so `act` is needed for the new props to be recorded before the
  // next line reads them.
  act(() => banners().onActivateMT5());
  opened.push(banners().accountListOpened);
  // In order: the initial state, after dismissal, after opening, and after the account form was
  // requested.
  expect(opened).toEqual([true, false, true, false]);
  expect(host.sent).toEqual([
    { type: 'NAVIGATE_TO_SCREEN_COMPONENT', payload: { component: 'HalvixAddNewAccountForm' } },
  ]);
});

test('the account-opening screens forward user actions to the host app', async () => {
  // The comma after the type parameter keeps TSX from reading it as an element.
  const getProps = <Properties,>(name: string) => mockReceivedProps[name] as Properties;
  const crypto = () => getProps<Hub.CryptoActivationStatusProps>('CryptoActivationStatus');
  const status = await mount(rootScreens.CryptoOnboardingStatus, {});
  // A height of 0 must be forwarded too, not dropped as if it were missing.
  crypto().onContainerHeightChange(0);
  crypto().onActivateCrypto();
  expect(status.sent).toEqual([
    { type: 'UPDATE_CONTAINER_HEIGHT', height: 0 },
    { type: 'NATIVE_NAVIGATE_TO_SCREEN', payload: 'SPOT_CRYPTO_ONBOARDING' },
  ]);
  const onContainerHeightChanged = jest.fn();
  const embedded = await mount(rootScreens.CryptoOnboardingStatus, { onContainerHeightChanged });
  crypto().onContainerHeightChange(64);
  // With its own callback, the component reports the height there and sends nothing to the host.
  expect([onContainerHeightChanged.mock.calls, embedded.sent]).toEqual([[[64]], []]);

  const activation = await mount(rootScreens.CryptoActivationForm, {});
  getProps<Hub.CryptoActivationFormProps>('CryptoActivationForm').onConfirm();
  expect(activation.sent).toEqual([{ type: 'NATIVE_DISMISS_CRYPTO_ACTIVATION' }]);

  const newAccount = await mount(rootScreens.NativeScreenComponent, { component: 'HalvixAddNewAccountForm' });
  getProps<Hub.HalvixAddNewAccountFormProps>('HalvixAddNewAccountForm').onExit(false);
  expect(newAccount.sent).toEqual([{ type: 'NATIVE_DISMISS_SCREEN', payload: { torvekOneCreated: false } }]);
});
