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
import { createPhoneTokens } from './createPhoneTokens';
import { createOrderPlans } from './createOrderPlans';
import { type OrderPlan } from './orderScreen';
import { interceptAppGlobals } from './interceptAppGlobals';
import { type AccountLists, HeadlessTradingApp } from './HeadlessTradingApp';
import { type ScenarioEvent } from './createFaultScenario';

/** Those whose prices are on the screen. */
export const getVisibleInstruments = ({ experience }: { experience?: string }) =>
  experience === 'SPOT' ? ['BTCUSD', 'SOLUSD', 'AAVEUSD'] : ['EURUSD', 'GBPUSD', 'XAUUSD'];

/** Time passes in steps short enough for streams to keep beating. */
const CLOCK_STEP_MS = 500;

// The cache would tell its readers by a timer of the machine.
notifyManager.setScheduler((run) => void setImmediate(run));

export type HeadlessApp = Awaited<ReturnType<typeof openHeadlessApp>>;

/** The trader in the day of one seed, with a note of all that it sends, says and shows. */
export async function openHeadlessApp(seed: number, origins: ListSources, sandbox: Sandbox) {
  const { control } = sandbox;
  const { line, logs, giveBack } = interceptAppGlobals(sandbox);
  const phone = createPhoneTokens(control);
  const data = await setUpTradingDataTest({ sandbox, seed, getAccessToken: phone.getAccessToken });
  globalThis.IS_REACT_ACT_ENVIRONMENT = true;
  const look = (account: { experience?: string }) =>
    subscriptionStore$.setState({
      selectedKey: 'OPEN_TRADES',
      subscriptions: { OPEN_TRADES: { instruments: getVisibleInstruments(account), includeHomeConversions: true } },
    });
  look({});

  const wishes: AcceptedOrder[] = [];
  const allPlans: OrderPlan[] = [];
  let openPlans: readonly OrderPlan[] = [];
  let lists!: AccountLists;
  /** Also while none of its lists could be opened yet. */
  let selected = data.named('Practice USD');

  const hear = (name: string, outcome: string) => {
    const wish = wishes.find(({ plan }) => plan.name === name);
    if (wish) wish.outcome ??= outcome;
  };
  /** It may fail like any other call: then nothing has happened. */
  const orderElsewhere = ({ account, quantity }: { account: string; quantity: number }) => {
    const { server, id, experience } = data.named(account);
    const far = experience === 'SPOT' ? { instrument: 'SOLUSD', price: 15 } : { instrument: 'EURUSD', price: 0.8 };
    const order = { ...far, orderType: 'LIMIT', direction: 'LONG', quantity };
    sandbox
      .fetch(`${sandbox.url}/api/gateway/v4/user/accounts/${server}/${id}/orders`, {
        method: 'POST',
        headers: { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' },
        body: JSON.stringify(order),
      })
      .catch(() => undefined);
  };
  const trader = () => (
    <HeadlessTradingApp
      origins={origins}
      plans={openPlans}
      onLists={(next) => {
        lists = next;
      }}
      onAccepted={(plan) => wishes.push({ plan, accountId: selected.id })}
      onOutcome={(plan, message) => hear(plan.name, message || 'failed')}
      // Whoever has left the screen hears of a failure by a notice.
      onNotice={(notice) => hear(notice.split(':')[0]!, notice.includes('not known') ? OUTCOME_UNKNOWN : 'failed')}
    />
  );
  const screen = render(trader(), { wrapper: data.Wrapper });

  return {
    line,
    logs,
    wishes,
    named: data.named,
    lists: () => lists,
    origins,

    passUntil: async (time: number) => {
      while (now() < time) await act(() => control.clock({ forward: Math.min(time - now(), CLOCK_STEP_MS) }));
    },

    applyEvent: (happening: ScenarioEvent) =>
      act(async () => {
        if ('fault' in happening) control.fault(happening.fault);
        if ('refusedTokens' in happening) phone.refuseTokens();
        if ('marketsOpen' in happening) control.markets({ open: happening.marketsOpen });
        if ('elsewhere' in happening) orderElsewhere(happening.elsewhere);
        if ('account' in happening) {
          // Whatever was open on the former account closes.
          openPlans = [];
          selected = data.named(happening.account);
          data.select(selected);
          look(selected);
        }
        if ('wish' in happening) {
          const plans = createOrderPlans(happening.wish, lists, allPlans);
          allPlans.push(...plans);
          openPlans = [...openPlans, ...plans];
        }
        screen.rerender(trader());
      }),

    close: () => {
      cleanup(); // the library would keep what is only unmounted, until the test ends
      giveBack();
    },
  };
}
