import { notifyManager } from '@tanstack/react-query';
import { act, cleanup, render } from '@testing-library/react-native';
import { setImmediate } from 'node:timers';
import { now } from '~/platform/clock';
import { subscriptionStore$ } from '~/trading/data/prices/subscriptionStore';
import { OUTCOME_UNKNOWN } from '~/trading/data/orders/orderErrors';
import { type Sandbox } from '~sandbox';
import { setUpTradingDataTest } from '../setUpTradingDataTest';
import { type AcceptedOrder } from './findOrderViolations';
import { type ListSources } from './ListReaders';
import { createTokenProvider } from './createTokenProvider';
import { createOrderPlans } from './createOrderPlans';
import { type OrderPlan } from './orderScreen';
import { interceptAppGlobals } from './interceptAppGlobals';
import { type AccountLists, HeadlessTradingApp } from './HeadlessTradingApp';
import { type ScenarioEvent } from './createFaultScenario';

/** Returns the instruments whose prices are on the screen. */
export const getVisibleInstruments = ({ experience }: { experience?: string }) =>
  experience === 'SPOT' ? ['BTCUSD', 'SOLUSD', 'AAVEUSD'] : ['EURUSD', 'GBPUSD', 'XAUUSD'];

/** Length of a clock step, in milliseconds. Short enough for stream heartbeats to arrive in time. */
const CLOCK_STEP_MS = 500;

// Replaces the query cache's default scheduler, which uses a real timer.
notifyManager.setScheduler((run) => void setImmediate(run));

export type HeadlessApp = Awaited<ReturnType<typeof openHeadlessApp>>;

/**
 * Opens the headless trading app with the sandbox data of a seed. Records everything that the app sends, logs and
 * shows.
 */
export async function openHeadlessApp(seed: number, listSources: ListSources, sandbox: Sandbox) {
  const { control } = sandbox;
  const { network, logs, restore } = interceptAppGlobals(sandbox);
  const tokens = createTokenProvider(control);
  const data = await setUpTradingDataTest({ sandbox, seed, getAccessToken: tokens.getAccessToken });
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;
  const showPricesOf = (account: { experience?: string }) =>
    subscriptionStore$.setState({
      selectedKey: 'OPEN_TRADES',
      subscriptions: { OPEN_TRADES: { instruments: getVisibleInstruments(account), includeHomeConversions: true } },
    });
  showPricesOf({});

  const acceptedOrders: AcceptedOrder[] = [];
  const allPlans: OrderPlan[] = [];
  let openPlans: readonly OrderPlan[] = [];
  let lists!: AccountLists;
  /** Selected account. Its lists may not have been loaded yet. */
  let selected = data.getAccountByName('Practice USD');

  const recordOutcome = (name: string, outcome: string) => {
    const order = acceptedOrders.find(({ plan }) => plan.name === name);
    if (order) order.outcome ??= outcome;
  };
  /** Places an order on another device. This request can fail like any other. */
  const orderOnOtherDevice = ({ account, quantity }: { account: string; quantity: number }) => {
    const { server, id, experience } = data.getAccountByName(account);
    const farOrder = experience === 'SPOT' ? { instrument: 'SOLUSD', price: 15 } : { instrument: 'EURUSD', price: 0.8 };
    const order = { ...farOrder, orderType: 'LIMIT', direction: 'LONG', quantity };
    sandbox
      .fetch(`${sandbox.url}/api/gateway/v4/user/accounts/${server}/${id}/orders`, {
        method: 'POST',
        headers: { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' },
        body: JSON.stringify(order),
      })
      .catch(() => undefined);
  };
  const renderApp = () => (
    <HeadlessTradingApp
      listSources={listSources}
      plans={openPlans}
      onListsChange={(newLists) => {
        lists = newLists;
      }}
      onAccepted={(plan) => acceptedOrders.push({ plan, accountId: selected.id })}
      onOutcome={(plan, message) => recordOutcome(plan.name, message || 'failed')}
      // If the user has left the screen, the app reports a failure in a toast.
      onToast={(notice) =>
        recordOutcome(notice.split(':')[0]!, notice.includes('not known') ? OUTCOME_UNKNOWN : 'failed')
      }
    />
  );
  const screen = render(renderApp(), { wrapper: data.Wrapper });

  return {
    network,
    logs,
    acceptedOrders,
    getAccountByName: data.getAccountByName,
    getLists: () => lists,
    listSources,

    advanceUntil: async (time: number) => {
      while (now() < time) await act(() => control.clock({ forward: Math.min(time - now(), CLOCK_STEP_MS) }));
    },

    applyEvent: (event: ScenarioEvent) =>
      act(async () => {
        if ('fault' in event) control.fault(event.fault);
        if ('refusedTokens' in event) tokens.refuseTokens();
        if ('marketsOpen' in event) control.markets({ open: event.marketsOpen });
        if ('orderOnOtherDevice' in event) orderOnOtherDevice(event.orderOnOtherDevice);
        if ('account' in event) {
          // Switching accounts closes all open screens of the previous account.
          openPlans = [];
          selected = data.getAccountByName(event.account);
          data.selectAccount(selected);
          showPricesOf(selected);
        }
        if ('intent' in event) {
          const plans = createOrderPlans(event.intent, lists, allPlans);
          allPlans.push(...plans);
          openPlans = [...openPlans, ...plans];
        }
        screen.rerender(renderApp());
      }),

    close: () => {
      cleanup(); // unmounting the app isn't enough, because the library would keep it until the end of the test
      restore();
    },
  };
}
