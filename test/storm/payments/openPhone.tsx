import { act, cleanupAsync, renderAsync } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { type HostEventHandler } from '~/app-shell/host-messages';
import { Locale, Theme } from '~/design-system';
import { Bootstrap, CacheProvider, HalvixProvider } from '~/funding-frontend';
import { appEnvOf } from '~/funding-frontend/core/bootstrap/HalvixProvider';
import { PlaceProvider } from '~/page-kit';
import { now } from '~/platform/clock';
import { noon, type Sandbox } from '~sandbox';
import { matchesPath } from '../../../sandbox/world/faults';
import { liveBy } from '../../liveBy';
import { PortalPages } from '../../PortalPages';
import { phoneTokens } from '../phoneTokens';
import { takeOver } from '../takeOver';
import { flows } from './flows';
import { firstOf, type Habit, press, pressNamed } from './habits';
import { type Happening, type Wish } from './weather';
import { wordOf } from './word';

/** In this time the customer does one thing. */
const STEP_MS = 500;

export type Phone = ReturnType<typeof openPhone>;

/** The phone of a customer, or his browser, in the day of one seed, with a note of all that the app sends and says. */
export function openPhone(seed: number, division: number, sandbox: Sandbox) {
  const { control } = sandbox;
  const { line, logs, giveBack } = takeOver(sandbox);
  const { accounts } = control.reset({ seed, division, at: noon, scene: 'idle-money' });
  liveBy(sandbox);
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;

  const tokens = phoneTokens(control);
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
  let wanted: Wish | undefined;
  let ahead: Happening[] = [];
  let [begin, calm] = [0, 0];
  /** Who reads what became of his payment has no reason to press on. */
  const unlessTold =
    (...habits: Habit[]): Habit =>
    () =>
      wanted && wordOf(wanted) ? undefined : firstOf(habits);
  const presses = {
    back: unlessTold(pressNamed('Back'), press('BACK')),
    close: unlessTold(press('Cancel'), press('Close'), press('CANCEL')),
    foreground: () => comeBack,
  };
  const live = (happening: Happening) => {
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
        .map(({ at, text }) => `${((at - noon) / 1000).toFixed(1)} s  ${text}`),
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
    }) satisfies Habit,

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
    expect: (wish: Wish) => {
      const { flow, happenings, calmAfter, failingReads } = wish;
      line.expectTurn({ after: ({ path }) => matchesPath(flows[flow].pays, path), reads: failingReads });
      wanted = wish;
      ahead = [...happenings];
      begin = now();
      calm = begin + calmAfter;
    },

    open: async ({ flow, place }: Wish) => {
      await cleanupAsync();
      const { account, draw, page } = flows[flow];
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
              <Portal fund={fund}>
                <PortalPages start={start} pages={[page, { path: '*', page: <Elsewhere onShown={onClose} /> }]} />
              </Portal>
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
      await act(() => control.clock({ forward: STEP_MS }));
      for (; ahead[0] && begin + ahead[0].at <= now(); ahead.shift()) {
        const [happening] = ahead;
        await act(async () => live(happening!));
      }
      if (now() > calm) {
        control.endFaults();
        line.expectTurn(undefined);
      }
    },

    close: async () => {
      await cleanupAsync();
      opener.mockRestore();
      giveBack();
    },
  };
}

const Portal = ({ fund, children }: { fund: string; children: ReactNode }) => (
  <PlaceProvider place="portal">
    <HalvixProvider appEnv={appEnvOf(fund)} dispatchListenerRef={null}>
      <CacheProvider>{children}</CacheProvider>
    </HalvixProvider>
  </PlaceProvider>
);

/** Another page than that of the payment. */
function Elsewhere({ onShown }: { onShown: () => void }) {
  const tell = useEffectEvent(onShown);
  useEffect(() => tell(), []);
  return null;
}
