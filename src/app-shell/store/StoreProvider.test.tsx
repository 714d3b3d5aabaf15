/*
 * Runs `StoreProvider` against a fake bridge and fake timers, from loading through timeout to
 * later changes by the host. The bridge has to be installed before a screen is opened, because the
 * provider connects when it mounts. Nothing is rendered until the first read, so the tests advance
 * the clock before they look at the settings.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { installFakeBridge } from '../fakeBridge';
import {
  StoreProvider,
  useAccountListHiddenSelector,
  useDispatch,
  useEnvironmentSelector,
  useLocaleSelector,
  useMARLUrlSelector,
  useNativeAccountSelector,
  useNativeConfigsSelector,
  useThemeSelector,
} from './index';

/**
 * The async variant also lets promises settle between timers, which the storage reads need. `act`
 * applies the resulting state updates before the next assertion.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Shows what the selectors return as JSON, so that a test can compare all settings at once.
 * `JSON.stringify` omits undefined values, which is why `defaults` has no `account`. Of the
 * engine's URL, only the part after "/engine/" is kept.
 */
function Settings() {
  const settings = {
    environment: useEnvironmentSelector(),
    locale: useLocaleSelector(),
    theme: useThemeSelector(),
    account: useNativeAccountSelector()?.id,
    hidden: useAccountListHiddenSelector(),
    configs: useNativeConfigsSelector(),
    engine: useMARLUrlSelector().replace(/.*\/engine\//, ''),
  };
  const dispatch = useDispatch();
  return (
    <Text testID="settings" onPress={() => dispatch({ type: 'SHOW_CARD_SCAN' })}>
      {JSON.stringify(settings)}
    </Text>
  );
}

const open = () =>
  render(
    <StoreProvider>
      <Settings />
    </StoreProvider>,
  );
const getSettings = () => JSON.parse(String(screen.getByTestId('settings').props.children)) as Record<string, unknown>;

const defaults = {
  environment: 'PRODUCTION',
  locale: 'en',
  theme: 'dark',
  hidden: false,
  configs: { language: 'en' },
  engine: 'practice',
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('uses the default language, theme and environment if no settings are stored', async () => {
  installFakeBridge();
  open();
  // One millisecond before the first read of the storage.
  await advanceTime(99);
  expect(screen.toJSON()).toBeNull();
  await advanceTime(1);
  expect(getSettings()).toEqual(defaults);
});

test('uses the stored settings until the host app removes them', async () => {
  // `nativeConfigs` has a flag but no language, so it is replaced as a whole by the default `{
  // language: 'en' }`. The unknown field is dropped.
  const stored = {
    environment: 'UAT',
    locale: 'xx',
    theme: 'light',
    flavour: 'TRADE',
    accountListHidden: true,
    nativeSelectedAccount: { id: '9', type: 'KGM' },
    nativeConfigs: { remoteConfigs: { enableZelmo: true } },
    unknown: 1,
  };
  const { send } = installFakeBridge({ syncStorage: () => Promise.resolve(stored) });
  open();
  await advanceTime(100);
  // The stored language isn't supported, so the app falls back to English.
  const expected = { ...defaults, environment: 'UAT', theme: 'light', engine: 'trade' };
  expect(getSettings()).toEqual({ ...expected, account: '9', hidden: true });
  // Null isn't a valid account and is parsed to undefined, so `account` disappears from the JSON.
  // The settings that the payload doesn't mention stay as they were.
  send({ type: 'BRIDGE_STATE', payload: { accountListHidden: false, nativeSelectedAccount: null } });
  expect(getSettings()).toEqual(expected);
});

test("offers to reload the screen if the stored settings can't be read within 5 seconds", async () => {
  const syncStorage = jest.fn(() => Promise.reject(new Error('no storage')));
  const { sent, send } = installFakeBridge({ syncStorage });
  open();
  await advanceTime(4999);
  // The delays add up, so the reads take place after 100, 600, 1600 and 3600 ms. All of them have
  // failed by now, but the timeout hasn't passed yet.
  expect(syncStorage).toHaveBeenCalledTimes(4);
  expect(screen.toJSON()).toBeNull();

  await advanceTime(1);
  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
  expect(sent).toEqual([{ type: 'RELOAD_APP' }]);

  const payload = { environment: 'STAGING', locale: 'de', theme: 'light', nativeConfigs: { language: 'de' } };
  // The connection outlives the failed reads. This payload contains all the required settings, so
  // the screen replaces the error message even though loading has timed out.
  send({ type: 'BRIDGE_STATE', payload });
  expect(getSettings()).toMatchObject({ environment: 'STAGING', locale: 'de' });
});

test('overrides stored settings with newer ones that the host app sends during loading', async () => {
  const stored = { theme: 'dark', locale: 'zh-CN', nativeConfigs: { language: 'zh-CN' } };
  // Lets the test keep the read pending and finish it after the host's event.
  let resolveStorage: (state: unknown) => void = () => undefined;
  const { send } = installFakeBridge({ syncStorage: () => new Promise((resolve) => (resolveStorage = resolve)) });
  open();
  await advanceTime(100);
  // Arrives while the read is pending. The stored state then sets the theme to dark, and
  // reapplying this event makes it light again.
  send({ type: 'BRIDGE_STATE', payload: { theme: 'light' } });
  resolveStorage(stored);
  // No time needs to pass; this only lets the resolved promise take effect.
  await advanceTime(0);
  expect(getSettings()).toMatchObject({ theme: 'light', locale: 'zh-CN' });

  // The empty strings and null are invalid, so the earlier values remain. The new configs have no
  // language and inherit "zh-CN".
  const payload = { environment: '', locale: null, theme: '', nativeConfigs: { remoteConfigs: { enableZelmo: true } } };
  send({ type: 'BRIDGE_STATE', payload });
  expect(getSettings()).toMatchObject({
    environment: 'PRODUCTION',
    theme: 'light',
    locale: 'zh-CN',
    configs: { language: 'zh-CN', remoteConfigs: { enableZelmo: true } },
  });
});

test('sends an action to the host app only once while three screens are open', async () => {
  const { sent, listeners } = installFakeBridge();
  open();
  open();
  const last = open();
  await advanceTime(100);
  fireEvent.press(last.getByTestId('settings'));
  // Each provider has started the sending of actions, but they all share one send function, so the
  // host gets a single message.
  expect(sent).toEqual([{ type: 'SHOW_CARD_SCAN' }]);
  last.unmount();
  // Every open screen has its own listener, and closing one leaves the other two connected.
  expect(listeners.size).toBe(2);
});
