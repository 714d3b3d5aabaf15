import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';
import { navigationStore$ } from '~/trading/data/navigation/navigationStore';
import { noon, type Sandbox } from '~sandbox';
import { liveBy } from '../liveBy';
import { openPortal } from '../openPortal';
import { renderHost } from '../renderRootScreen';
import { takeOver } from '../storm/takeOver';
import { textsOnScreen } from '../textsOnScreen';
import { type Change, tapAnswers } from './tapAnswers';
import { type Step, type Visit } from './visits';

/** In this time a screen has read all that it needs. */
const SETTLED_MS = 2000;
const STEP_MS = 500;

/** What can be read or heard after each step, and what the app has written down. */
export type Seen = { changes: readonly Change[]; sights: string[][]; logs: readonly string[] };

/** Goes one way through a screen, perhaps while the back ends answer otherwise in one place. */
export async function visit(sandbox: Sandbox, way: Visit, wanted?: Change): Promise<Seen> {
  const { place, account = 'Live USD', flags, steps = [], division = 4, scene = 'everyday' } = way;
  const { control } = sandbox;
  const { logs, giveBack } = takeOver(sandbox);
  const { changes, hasEnd, tapFetch, tapSocket } = tapAnswers(wanted);
  const begin = () => Object.assign(globalThis, { fetch: tapFetch(fetch), WebSocket: tapSocket(WebSocket) });
  const sights: string[][] = [];
  const look = async () => {
    for (let left = SETTLED_MS; left > 0; left -= STEP_MS) await act(() => control.clock({ forward: STEP_MS }));
    sights.push(textsOnScreen());
  };

  control.reset({ at: noon, seed: 1, division, scene });
  control.prices({ tickMs: SETTLED_MS });
  await forgetAll(sandbox, account);
  liveBy(sandbox);
  try {
    if (place.startsWith('/')) {
      begin();
      await openPortal(place, { sandbox });
    } else await renderHost({ screen: place, url: sandbox.url, account, ...(flags && { flags }) }, begin);
    globalThis.IS_REACT_ACT_ENVIRONMENT = true;
    await look();
    for (const step of steps) {
      const deed = deedOf(step);
      // What follows may be missing with the value.
      if (!deed) break;
      await act(async () => deed());
      await look();
    }
  } catch (error) {
    logs.push(String(error));
  } finally {
    await cleanupAsync();
    giveBack();
    if (!hasEnd()) logs.push('It reads without end');
  }
  return { changes: changes(), sights, logs };
}

/** The device and the customer are as on the first day. One row shows all that a list says of an instrument. */
async function forgetAll({ control, fetch: call, url }: Sandbox, accountName: string) {
  navigationStore$.setState(navigationStore$.getInitialState(), true);
  await AsyncStorage.clear();
  const headers = { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' };
  const user = await call(`${url}/api/gateway/v4/user`, { headers });
  const { data } = (await user.json()) as { data: { accounts: Record<string, string>[] } };
  const { server, id, experience } = data.accounts.find(({ displayName }) => displayName === accountName)!;
  const favourites = [{ id: experience === 'SPOT' ? 'SOLUSD' : 'EURUSD' }];
  const address = `${url}/api/gateway/v4/user/accounts/${server}/${id}/instruments/favourites`;
  await call(address, { method: 'PUT', headers, body: JSON.stringify(favourites) });
}

// What lies under a sheet counts, too: to find out what is hidden would take most of the time.
const anywhere = { includeHiddenElements: true };
const roles = ['button', 'radio', 'tab', 'option'] as const;

function deedOf(step: Step) {
  if (Array.isArray(step)) {
    const [name, text] = step as [string, string];
    const field = screen.queryAllByLabelText(name, anywhere).at(-1) ?? screen.queryByTestId(name, anywhere);
    return field && (() => fireEvent.changeText(field, text));
  }
  const name = step as string | RegExp;
  const button =
    roles.map((role) => screen.queryAllByRole(role, { name, ...anywhere }).at(-1)).find(Boolean) ??
    screen.queryAllByText(name, anywhere).at(-1) ??
    screen.queryAllByTestId(name, anywhere).at(-1);
  return button && (() => fireEvent.press(button));
}
