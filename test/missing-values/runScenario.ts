import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';
import { navigationStore$ } from '~/trading/data/navigation/navigationStore';
import { type Sandbox, wednesdayNoon } from '~sandbox';
import { connectAppToSandbox } from '../connectAppToSandbox';
import { openPortalPage } from '../openPortalPage';
import { renderHost } from '../renderRootScreen';
import { interceptAppGlobals } from '../random-faults/interceptAppGlobals';
import { getTextsOnScreen } from '../getTextsOnScreen';
import { type FieldChange, interceptResponses } from './interceptResponses';
import { type Scenario, type ScenarioStep } from './scenarios';

/** In this time a screen has read all that it needs. */
const SETTLED_MS = 2000;
const STEP_MS = 500;

/** What can be read or heard after each step, and what the app has written down. */
export type ScenarioResult = { changes: readonly FieldChange[]; screenTexts: string[][]; logs: readonly string[] };

/** Goes one way through a screen, perhaps while the back ends answer otherwise in one place. */
export async function runScenario(sandbox: Sandbox, scenario: Scenario, change?: FieldChange): Promise<ScenarioResult> {
  const { page, account = 'Live USD', flags, steps = [], division = 4, scene = 'everyday' } = scenario;
  const { control } = sandbox;
  const { logs, restore } = interceptAppGlobals(sandbox);
  const { changes, isWithinCallLimit, tapFetch, tapSocket } = interceptResponses(change);
  const startIntercepting = () =>
    Object.assign(globalThis, { fetch: tapFetch(fetch), WebSocket: tapSocket(WebSocket) });
  const screenTexts: string[][] = [];
  const recordTexts = async () => {
    for (let remaining = SETTLED_MS; remaining > 0; remaining -= STEP_MS)
      await act(() => control.clock({ forward: STEP_MS }));
    screenTexts.push(getTextsOnScreen());
  };

  control.reset({ at: wednesdayNoon, seed: 1, division, scene });
  control.prices({ tickMs: SETTLED_MS });
  await resetDeviceAndFavourites(sandbox, account);
  connectAppToSandbox(sandbox);
  try {
    if (page.startsWith('/')) {
      startIntercepting();
      await openPortalPage(page, { sandbox });
    } else await renderHost({ screen: page, url: sandbox.url, account, ...(flags && { flags }) }, startIntercepting);
    globalThis.IS_REACT_ACT_ENVIRONMENT = true;
    await recordTexts();
    for (const step of steps) {
      const action = findStepAction(step);
      // What follows may be missing with the value.
      if (!action) break;
      await act(async () => action());
      await recordTexts();
    }
  } catch (error) {
    logs.push(String(error));
  } finally {
    await cleanupAsync();
    restore();
    if (!isWithinCallLimit()) logs.push('It reads without end');
  }
  return { changes: changes(), screenTexts, logs };
}

/** The device and the customer are as on the first day. One row shows all that a list says of an instrument. */
async function resetDeviceAndFavourites({ control, fetch: sandboxFetch, url }: Sandbox, accountName: string) {
  navigationStore$.setState(navigationStore$.getInitialState(), true);
  await AsyncStorage.clear();
  const headers = { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' };
  const user = await sandboxFetch(`${url}/api/gateway/v4/user`, { headers });
  const { data } = (await user.json()) as { data: { accounts: Record<string, string>[] } };
  const { server, id, experience } = data.accounts.find(({ displayName }) => displayName === accountName)!;
  const favourites = [{ id: experience === 'SPOT' ? 'SOLUSD' : 'EURUSD' }];
  const favouritesUrl = `${url}/api/gateway/v4/user/accounts/${server}/${id}/instruments/favourites`;
  await sandboxFetch(favouritesUrl, { method: 'PUT', headers, body: JSON.stringify(favourites) });
}

// What lies under a sheet counts, too: to find out what is hidden would take most of the time.
const includeHidden = { includeHiddenElements: true };
const pressableRoles = ['button', 'radio', 'tab', 'option'] as const;

function findStepAction(step: ScenarioStep) {
  if (Array.isArray(step)) {
    const [name, text] = step as [string, string];
    const field = screen.queryAllByLabelText(name, includeHidden).at(-1) ?? screen.queryByTestId(name, includeHidden);
    return field && (() => fireEvent.changeText(field, text));
  }
  const name = step as string | RegExp;
  const button =
    pressableRoles.map((role) => screen.queryAllByRole(role, { name, ...includeHidden }).at(-1)).find(Boolean) ??
    screen.queryAllByText(name, includeHidden).at(-1) ??
    screen.queryAllByTestId(name, includeHidden).at(-1);
  return button && (() => fireEvent.press(button));
}
