/*
 * Drives the app against a sandbox as a user would and records what is on the screen. Requests and
 * sockets pass through the taps from `tapFields`, which is told the wanted field. `visit` first
 * brings the sandbox, the storage and the favourites to a fixed state, then opens the place, lets
 * the clock run and takes down the texts. Each step is looked up on the current screen, carried
 * out and followed by another such look. An error on the way goes to `logs`, so the sights
 * gathered until then are still returned.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanupAsync, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactTestRendererJSON } from 'react-test-renderer';
import { AuthContext } from '~/app-shell/auth';
import { Locale, Theme } from '~/design-system';
import { Bootstrap, CacheProvider, HalvixProvider } from '~/funding-frontend';
import { PlaceProvider } from '~/page-kit';
import { navigationStore$ } from '~/trading/data/navigation/navigationStore';
import { noon, type Sandbox } from '~sandbox';
import { routes } from '../../host/portal/routes';
import { liveBy } from '../liveBy';
import { PortalPages } from '../PortalPages';
import { renderHost } from '../renderRootScreen';
import { signedIn } from '../signedIn';
import { takeOver } from '../storm/takeOver';
import { type Field, tapFields } from './tapFields';
import { type Step, type Visit } from './visits';

/** In this time a screen has read all that it needs. */
const SETTLED_MS = 2000;
/**
 * A look advances the clock 2000 / 500 = 4 times, each in its own `act`, so React can flush its
 * updates in between.
 */
const STEP_MS = 500;

/** What can be read or heard after each step, and what the app has written down. */
export type Seen = { fields: readonly Field[]; sights: string[][]; logs: readonly string[] };

/** Goes one way through a screen while one field of the back ends' answers is null. */
export async function visit(sandbox: Sandbox, way: Visit, wanted?: Field): Promise<Seen> {
  const { place, account = 'Live USD', flags, steps = [], division = 4, scene = 'everyday' } = way;
  const { control } = sandbox;
  const { logs, giveBack } = takeOver(sandbox);
  const { fields, hasEnd, tapFetch, tapSocket } = tapFields(wanted);
  // A function, because it wraps whichever `fetch` and `WebSocket` are global when it is called.
  // `forgetAll` runs earlier and uses the sandbox's own `fetch`, which keeps its calls out of the
  // taps.
  const begin = () => Object.assign(globalThis, { fetch: tapFetch(fetch), WebSocket: tapSocket(WebSocket) });
  const sights: string[][] = [];
  const look = async () => {
    for (let left = SETTLED_MS; left > 0; left -= STEP_MS) await act(() => control.clock({ forward: STEP_MS }));
    sights.push(textsIn(screen.toJSON()));
  };

  control.reset({ at: noon, seed: 1, division, scene });
  control.prices({ tickMs: SETTLED_MS });
  await forgetAll(sandbox, account);
  liveBy(sandbox);
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;
  try {
    if (place.startsWith('/')) {
      begin();
      render(<Page sandbox={sandbox} start={place} />);
    } else await renderHost({ screen: place, url: sandbox.url, account, ...(flags && { flags }) }, begin);
    await look();
    for (const step of steps) {
      // Looked up just before it is done, since the target may have appeared with the step before.
      const deed = deedOf(step);
      // What follows may be missing with the value.
      if (!deed) break;
      await act(async () => deed());
      await look();
    }
  } catch (error) {
    logs.push(String(error));
  } finally {
    // Unmounts before `giveBack`, so the app's own clean-up still runs under the conditions it was
    // started in.
    await cleanupAsync();
    giveBack();
    if (!hasEnd()) logs.push('It reads without end');
  }
  return { fields: [...fields], sights, logs };
}

/** The device and the customer are as on the first day. One row shows all that a list says of an instrument. */
async function forgetAll({ control, fetch: call, url }: Sandbox, accountName: string) {
  // `true` replaces the state instead of merging into it. The store belongs to its module and
  // outlives an unmounted screen.
  navigationStore$.setState(navigationStore$.getInitialState(), true);
  await AsyncStorage.clear();
  const headers = { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' };
  const user = await call(`${url}/api/gateway/v4/user`, { headers });
  const { data } = (await user.json()) as { data: { accounts: Record<string, string>[] } };
  // Without an exact match the destructuring throws. As this runs before the `try`, `visit` then
  // rejects instead of logging.
  const { server, id, experience } = data.accounts.find(({ displayName }) => displayName === accountName)!;
  const favourites = [{ id: experience === 'SPOT' ? 'SOLUSD' : 'EURUSD' }];
  const address = `${url}/api/gateway/v4/user/accounts/${server}/${id}/instruments/favourites`;
  await call(address, { method: 'PUT', headers, body: JSON.stringify(favourites) });
}

const Page = ({ sandbox, start }: { sandbox: Sandbox; start: string }) => (
  <AuthContext value={signedIn(sandbox, () => undefined)}>
    <Bootstrap theme={Theme.Dark} locale={Locale.en}>
      <PlaceProvider place="portal">
        <HalvixProvider appEnv="live" dispatchListenerRef={null}>
          <CacheProvider>
            <PortalPages start={start} pages={routes} />
          </CacheProvider>
        </HalvixProvider>
      </PlaceProvider>
    </Bootstrap>
  </AuthContext>
);

// What lies under a sheet counts, too: to find out what is hidden would take most of the time.
const anywhere = { includeHiddenElements: true };
const roles = ['button', 'radio', 'tab', 'option'] as const;

/**
 * Finds the target now and returns what to do with it, or a falsy value at which `visit` ends the
 * way. If several elements match, the last in the tree is taken.
 */
function deedOf(step: Step) {
  if (Array.isArray(step)) {
    const [name, text] = step as [string, string];
    const field = screen.queryAllByLabelText(name, anywhere).at(-1) ?? screen.queryByTestId(name, anywhere);
    return field && (() => fireEvent.changeText(field, text));
  }
  // A string has to be the whole name, a pattern may match part of it. 'bankAccountSelector' is
  // tried as the name of each role, then as a text, then as a test ID.
  const name = step as string | RegExp;
  const button =
    roles.map((role) => screen.queryAllByRole(role, { name, ...anywhere }).at(-1)).find(Boolean) ??
    screen.queryAllByText(name, anywhere).at(-1) ??
    screen.queryAllByTestId(name, anywhere).at(-1);
  return button && (() => fireEvent.press(button));
}

type Drawn = ReactTestRendererJSON | string;

/** All texts and names, in their order. */
function textsIn(drawn: Drawn | Drawn[] | null): string[] {
  if (Array.isArray(drawn)) return drawn.flatMap(textsIn);
  if (!drawn || typeof drawn === 'string') return [];
  const { 'aria-label': name, value, placeholder } = drawn.props as Record<string, unknown>;
  const own = [name, value, placeholder].filter((text): text is string => typeof text === 'string' && text !== '');
  // A `Text` becomes one string with all that is nested in it: 'Balance ' and an inner '5' give
  // 'Balance 5'. Other elements are searched child by child.
  return [...own, ...(drawn.type === 'Text' ? [contentOf(drawn)] : textsIn(drawn.children))];
}

const contentOf = (drawn: Drawn): string =>
  typeof drawn === 'string' ? drawn : (drawn.children ?? []).map(contentOf).join('');
