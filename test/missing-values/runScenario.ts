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

/** Time after which a screen has loaded all of its data, in milliseconds. */
const SETTLED_MS = 2000;
const STEP_MS = 500;

/** Text on the screen after each step, and everything that the app has logged. */
export type ScenarioResult = { changes: readonly FieldChange[]; screenTexts: string[][]; logs: readonly string[] };

/** Performs the steps of a scenario, optionally with a changed value in the responses. */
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
      // The next element may be missing because of the changed value.
      if (!action) break;
      await act(async () => action());
      await recordTexts();
    }
  } catch (error) {
    logs.push(String(error));
  } finally {
    await cleanupAsync();
    restore();
    if (!isWithinCallLimit()) logs.push('The app keeps sending requests');
  }
  return { changes: changes(), screenTexts, logs };
}

/** Resets the device and the user's favourites. A single favourite is enough to test all values in a list. */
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

// Also finds elements below a sheet, because checking their visibility would take most of the test's time.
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
