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
import { createPhoneTokens } from '../createPhoneTokens';
import { interceptAppGlobals } from '../interceptAppGlobals';
import { paymentFlows } from './paymentFlows';
import { pickPossibleAction, pressLabel, pressText, type UserAction } from './userActions';
import { type PaymentEvent, type PaymentIntent } from './createPaymentScenario';
import { getShownOutcome } from './getShownOutcome';

/** In this time the customer does one thing. */
const ACTION_MS = 500;

export type SimulatedDevice = ReturnType<typeof createSimulatedDevice>;

/** The phone of a customer, or his browser, in the day of one seed, with a note of all that the app sends and says. */
export function createSimulatedDevice(seed: number, division: number, sandbox: Sandbox) {
  const { control } = sandbox;
  const { line, logs, giveBack } = interceptAppGlobals(sandbox);
  const { accounts } = control.reset({ seed, division, at: wednesdayNoon, scene: 'idle-money' });
  connectAppToSandbox(sandbox);
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;

  const tokens = createPhoneTokens(control);
  const hostEvents: { current: HostEventHandler | undefined } = { current: undefined };
  // The host takes a closed screen away, and tells it nothing more.
  const comeBack = () => screen === 'open' && hostEvents.current?.({ type: 'APP_FOREGROUND' });
  const openedPages: string[] = [];
  /** The address in the portal to which another page has led the browser. */
  let returnAddress: string | undefined;
  let visits = 0;
  const opener = jest.spyOn(Linking, 'openURL').mockImplementation(async (page) => void openedPages.push(page));

  let screen: 'open' | 'closed' | 'signed out' = 'closed';
  const auth = {
    getAccessToken: tokens.getAccessToken,
    logout: () => {
      screen = 'signed out';
    },
  } as unknown as Auth;

  const story: { at: number; text: string }[] = [];
  const tell = (text: string) => story.push({ at: now(), text });
  let wanted: PaymentIntent | undefined;
  let ahead: PaymentEvent[] = [];
  let [begin, calm] = [0, 0];
  /** Who reads what became of his payment has no reason to press on. */
  const unlessTold =
    (...habits: UserAction[]): UserAction =>
    () =>
      wanted && getShownOutcome(wanted) ? undefined : pickPossibleAction(habits);
  const presses = {
    back: unlessTold(pressLabel('Back'), pressText('BACK')),
    close: unlessTold(pressText('Cancel'), pressText('Close'), pressText('CANCEL')),
    foreground: () => comeBack,
  };
  const live = (happening: PaymentEvent) => {
    tell(JSON.stringify(happening));
    if ('fault' in happening) control.fault(happening.fault);
    else if ('press' in happening) presses[happening.press]()?.();
    else tokens.refuseTokens();
  };

  return {
    line,
    logs,
    tell,
    /** All that has happened, in its order. */
    story: () =>
      [
        ...story,
        ...line.calls.map(({ at, method, path, status = 'no answer' }) => ({
          at,
          text: `${method} ${path}: ${status}`,
        })),
      ]
        .sort((one, other) => one.at - other.at)
        .map(({ at, text }) => `${((at - wednesdayNoon) / 1000).toFixed(1)} s  ${text}`),
    books: (name: string) => control.books(accounts.find(({ displayName }) => displayName === name)!.id),
    screen: () => screen,
    isCalm: () => now() > calm,
    newestCode: () => control.sms()[0]?.code ?? '0',

    /** The customer pays on the page that was opened outside the app, and comes back. */
    approvePayment: (() => {
      const page = openedPages.pop();
      if (!page) return undefined;
      const headers = { 'content-type': 'application/x-www-form-urlencoded' };
      const answer = { method: 'POST', headers, body: 'answer=approve' };
      return () => {
        const visit = visits;
        // Nobody waits for it: its answer may never come, and time would stand still.
        sandbox.fetch(page, answer).then((reply) => {
          if (wanted?.place === 'phone') return comeBack();
          // An answer doesn't reach a browser that shows another page by now.
          if (visit !== visits) return;
          // Jest passes for a phone, whose page lies elsewhere.
          returnAddress = reply.headers.get('location')?.replace(/^.*(?=\/)/, '/funding/deposit');
          screen = 'closed';
        }, comeBack);
      };
    }) satisfies UserAction,

    /** The customer withdraws money at another device. */
    withdrawElsewhere: (amount: number) => {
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

    /** The weather of a wish begins. */
    expect: (wish: PaymentIntent) => {
      const { flow, happenings, calmAfter, failingReads } = wish;
      line.setOutageAfterWrite({
        after: ({ path }) => matchesPathPattern(paymentFlows[flow].pays, path),
        reads: failingReads,
      });
      wanted = wish;
      ahead = [...happenings];
      begin = now();
      calm = begin + calmAfter;
    },

    open: async ({ flow, place }: PaymentIntent) => {
      await cleanupAsync();
      const { account, draw, page } = paymentFlows[flow];
      const { id, fund } = accounts.find(({ displayName }) => displayName === account)!;
      screen = 'open';
      visits += 1;
      const onClose = () => {
        screen = 'closed';
      };
      const start = returnAddress ?? page.path.replace(':accountId?', encodeURIComponent(id));
      returnAddress = undefined;
      // In a browser this page takes the place of another one, which nobody can answer any more.
      if (place === 'portal') openedPages.length = 0;
      await renderAsync(
        <AuthContext value={auth}>
          <Bootstrap theme={Theme.Dark} locale={Locale.en}>
            {place === 'phone' ? (
              draw?.({ initialAccountId: id, appEnv: fund, dispatchListenerRef: hostEvents, onClose })
            ) : (
              <PortalProviders fund={fund}>
                <PortalPages start={start} pages={[page, { path: '*', page: <OtherPage onShown={onClose} /> }]} />
              </PortalProviders>
            )}
          </Bootstrap>
        </AuthContext>,
      );
    },

    /** The customer does something, or nothing, and a moment passes. */
    pass: async (deed: () => unknown = () => undefined) => {
      await act(async () => {
        await deed();
      });
      await act(() => control.clock({ forward: ACTION_MS }));
      for (; ahead[0] && begin + ahead[0].at <= now(); ahead.shift()) {
        const [happening] = ahead;
        await act(async () => live(happening!));
      }
      if (now() > calm) {
        control.endFaults();
        line.setOutageAfterWrite(undefined);
      }
    },

    close: async () => {
      await cleanupAsync();
      opener.mockRestore();
      giveBack();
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

/** Another page than that of the payment. */
function OtherPage({ onShown }: { onShown: () => void }) {
  const tell = useEffectEvent(onShown);
  useEffect(() => tell(), []);
  return null;
}
