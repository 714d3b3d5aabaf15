import { act, cleanupAsync, renderAsync } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { type HostEventHandler } from '~/app-shell/host-messages';
import { Locale, Theme } from '~/design-system';
import { Bootstrap, CacheProvider, HalvixProvider } from '~/funding-frontend';
import { parseAppEnv } from '~/funding-frontend/core/bootstrap/HalvixProvider';
import { HostTypeProvider } from '~/page-kit';
import { now } from '~/platform/clock';
import { type Sandbox, wednesdayNoon } from '~sandbox';
import { matchesPathPattern } from '../../../sandbox/world/faults';
import { connectAppToSandbox } from '../../connectAppToSandbox';
import { PortalPages } from '../../PortalPages';
import { createTokenProvider } from '../createTokenProvider';
import { interceptAppGlobals } from '../interceptAppGlobals';
import { paymentFlows } from './paymentFlows';
import { pickPossibleAction, pressLabel, pressText, type UserAction } from './userActions';
import { type PaymentEvent, type PaymentIntent } from './createPaymentScenario';
import { getShownOutcome } from './getShownOutcome';

/** Duration of each user action. */
const ACTION_MS = 500;

export type SimulatedDevice = ReturnType<typeof createSimulatedDevice>;

/**
 * Simulates a user's phone or browser with the sandbox data for a seed. Records everything that the app sends and logs.
 */
export function createSimulatedDevice(seed: number, division: number, sandbox: Sandbox) {
  const { control } = sandbox;
  const { network, logs, restore } = interceptAppGlobals(sandbox);
  const { accounts } = control.reset({ seed, division, at: wednesdayNoon, scene: 'idle-money' });
  connectAppToSandbox(sandbox);
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;

  const tokens = createTokenProvider(control);
  const hostEvents: { current: HostEventHandler | undefined } = { current: undefined };
  // The host removes a closed screen and doesn't send it any events.
  const returnToApp = () => screen === 'open' && hostEvents.current?.({ type: 'APP_FOREGROUND' });
  const openedPages: string[] = [];
  /** Portal path to which the payment provider has redirected the browser. The portal opens there next time. */
  let returnAddress: string | undefined;
  let openCount = 0;
  const openUrlSpy = jest
    .spyOn(Linking, 'openURL')
    .mockImplementation(async (pageUrl) => void openedPages.push(pageUrl));

  let screen: 'open' | 'closed' | 'signed out' = 'closed';
  const auth = {
    getAccessToken: tokens.getAccessToken,
    logout: () => {
      screen = 'signed out';
    },
  } as unknown as Auth;

  const eventLog: { at: number; text: string }[] = [];
  const log = (text: string) => eventLog.push({ at: now(), text });
  let currentIntent: PaymentIntent | undefined;
  let pendingEvents: PaymentEvent[] = [];
  let [startedAt, faultsEndAt] = [0, 0];
  /** Does nothing while the outcome of the payment is displayed, because real users wouldn't press anything then. */
  const unlessOutcomeShown =
    (...actions: UserAction[]): UserAction =>
    () =>
      currentIntent && getShownOutcome(currentIntent) ? undefined : pickPossibleAction(actions);
  const presses = {
    back: unlessOutcomeShown(pressLabel('Back'), pressText('BACK')),
    close: unlessOutcomeShown(pressText('Cancel'), pressText('Close'), pressText('CANCEL')),
    foreground: () => returnToApp,
  };
  const applyEvent = (event: PaymentEvent) => {
    log(JSON.stringify(event));
    if ('fault' in event) control.fault(event.fault);
    else if ('press' in event) presses[event.press]()?.();
    else tokens.refuseTokens();
  };

  return {
    network,
    logs,
    log,
    /** Returns everything that has happened, in chronological order. */
    eventLog: () =>
      [
        ...eventLog,
        ...network.calls.map(({ at, method, path, status = 'no response' }) => ({
          at,
          text: `${method} ${path}: ${status}`,
        })),
      ]
        .sort((a, b) => a.at - b.at)
        .map(({ at, text }) => `${((at - wednesdayNoon) / 1000).toFixed(1)} s  ${text}`),
    books: (name: string) => control.books(accounts.find(({ displayName }) => displayName === name)!.id),
    screen: () => screen,
    areFaultsOver: () => now() > faultsEndAt,
    getNewestSmsCode: () => control.sms()[0]?.code ?? '0',

    /** Approves the payment on the provider's page, which was opened outside the app, and returns to the app. */
    approvePayment: (() => {
      const pageUrl = openedPages.pop();
      if (!pageUrl) return undefined;
      const headers = { 'content-type': 'application/x-www-form-urlencoded' };
      const approval = { method: 'POST', headers, body: 'answer=approve' };
      return () => {
        const openCountBefore = openCount;
        // Don't wait for the response. It may never arrive, and then the clock would stop.
        sandbox.fetch(pageUrl, approval).then((response) => {
          if (currentIntent?.hostType === 'phone') return returnToApp();
          // If the browser shows another page by now, it ignores the response.
          if (openCountBefore !== openCount) return;
          // In jest, the app behaves as on a phone, where the return URL has a different path.
          returnAddress = response.headers.get('location')?.replace(/^.*(?=\/)/, '/funding/deposit');
          screen = 'closed';
        }, returnToApp);
      };
    }) satisfies UserAction,

    /** Withdraws money on another device. */
    withdrawOnOtherDevice: (amount: number) => {
      control.endFaults();
      return sandbox.fetch(`${sandbox.url}/api/funding/api/v2/bank/withdrawals`, {
        method: 'POST',
        headers: { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' },
        body: JSON.stringify({
          amount: String(amount),
          currency: 'USD',
          source_account: { id: '502' },
          destination_account: { id: '5' },
        }),
      });
    },

    /** Starts a payment with its faults and events. */
    startIntent: (intent: PaymentIntent) => {
      const { flow, events, faultsEndAfterMs, failingReads } = intent;
      network.setOutageAfterWrite({
        isTrigger: ({ path }) => matchesPathPattern(paymentFlows[flow].paymentCall, path),
        reads: failingReads,
      });
      currentIntent = intent;
      pendingEvents = [...events];
      startedAt = now();
      faultsEndAt = startedAt + faultsEndAfterMs;
    },

    open: async ({ flow, hostType }: PaymentIntent) => {
      await cleanupAsync();
      const { account, renderScreen, page: pageUrl } = paymentFlows[flow];
      const { id, fund } = accounts.find(({ displayName }) => displayName === account)!;
      screen = 'open';
      openCount += 1;
      const onClose = () => {
        screen = 'closed';
      };
      const start = returnAddress ?? pageUrl.path.replace(':accountId?', encodeURIComponent(id));
      returnAddress = undefined;
      // In a browser, the portal replaces the provider's payment page, which can't be used any more.
      if (hostType === 'portal') openedPages.length = 0;
      await renderAsync(
        <AuthContext value={auth}>
          <Bootstrap theme={Theme.Dark} locale={Locale.en}>
            {hostType === 'phone' ? (
              renderScreen?.({ initialAccountId: id, appEnv: fund, dispatchListenerRef: hostEvents, onClose })
            ) : (
              <PortalProviders fund={fund}>
                <PortalPages start={start} pages={[pageUrl, { path: '*', page: <OtherPage onShown={onClose} /> }]} />
              </PortalProviders>
            )}
          </Bootstrap>
        </AuthContext>,
      );
    },

    /** Performs the action, if any. Then advances the clock and triggers the events that are due. */
    performAction: async (action: () => unknown = () => undefined) => {
      await act(async () => {
        await action();
      });
      await act(() => control.clock({ forward: ACTION_MS }));
      for (; pendingEvents[0] && startedAt + pendingEvents[0].at <= now(); pendingEvents.shift()) {
        const [event] = pendingEvents;
        await act(async () => applyEvent(event!));
      }
      if (now() > faultsEndAt) {
        control.endFaults();
        network.setOutageAfterWrite(undefined);
      }
    },

    close: async () => {
      await cleanupAsync();
      openUrlSpy.mockRestore();
      restore();
    },
  };
}

const PortalProviders = ({ fund, children }: { fund: string; children: ReactNode }) => (
  <HostTypeProvider hostType="portal">
    <HalvixProvider appEnv={parseAppEnv(fund)} dispatchListenerRef={null}>
      <CacheProvider>{children}</CacheProvider>
    </HalvixProvider>
  </HostTypeProvider>
);

/** Any page other than the payment page. */
function OtherPage({ onShown }: { onShown: () => void }) {
  const log = useEffectEvent(onShown);
  useEffect(() => log(), []);
  return null;
}
