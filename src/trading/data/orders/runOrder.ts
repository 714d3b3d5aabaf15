import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { wait } from '~/platform/clock';
import { HttpError } from '~/platform/http';
import { addJitter } from '~/platform/addJitter';
import { type UserAccount } from '../account/UserAccount';
import { type LatencyData } from '../tracking/latency';
import { runAndReportErrors } from './runAndReportErrors';
import { type ExecutionResult, NotSentError } from './ExecutionResult';
import { isConclusiveRefusal } from './orderErrors';

/** What became of an order. `unknown`: it may or may not have been carried out, and nobody may say either. */
export type OrderOutcome =
  | { kind: 'done'; reply: ExecutionResult }
  | { kind: 'refused'; code?: string }
  | { kind: 'unknown' };

type Order = {
  /** The account on which the confirmation was opened. */
  account: Pick<UserAccount, 'id' | 'server'>;
  /** Sends the request, once; rejects unless the answer says that it was carried out. */
  send: () => Promise<ExecutionResult>;
  /** Reads the portfolio anew; rejects when that fails. */
  refetchPortfolio: () => Promise<void>;
  /** Times the request; of one that was done it sends what `latency` says. */
  tracker?: { start: () => void; finish: (data: LatencyData) => void };
  latency?: (reply: ExecutionResult) => LatencyData;
  /** Cache edits and notices after a success. They can't turn it into a failure. */
  after?: ((reply: ExecutionResult) => void)[];
};

/** A gateway in trouble may have carried out the order all the same, whatever words it has for its trouble. */
function getErrorOutcome(error: unknown): OrderOutcome {
  if (error instanceof NotSentError) return { kind: 'refused' };
  if (!(error instanceof HttpError) || error.code !== 'ERR_STATUS') return { kind: 'unknown' };
  const { message } = (error.response?.data ?? {}) as { message?: unknown };
  const code = typeof message === 'string' ? message : '';
  return (error.status ?? 0) < 500 || isConclusiveRefusal(code) ? { kind: 'refused', code } : { kind: 'unknown' };
}

type AccountIdentity = { server?: string; id?: string };

/** Accounts on which something may have happened that the portfolio doesn't show yet. */
const unsettledAccounts$ = createStore<readonly string[]>(() => []);
const getUnsettledKey = ({ server, id }: AccountIdentity) => `${server}:${id}`;

const MIN_RETRY_DELAY_MS = 1000;
/** Until the portfolio has been read the customer can close nothing: he mustn't wait for long once it can be. */
const MAX_RETRY_DELAY_MS = 5000;

async function blockAccountUntilRefetched(key: string, refetchPortfolio: Order['refetchPortfolio']) {
  unsettledAccounts$.setState((keys) => [...keys, key], true);
  for (let retryDelay = MIN_RETRY_DELAY_MS; ; retryDelay = Math.min(2 * retryDelay, MAX_RETRY_DELAY_MS)) {
    try {
      await refetchPortfolio();
      break;
    } catch {
      await wait(addJitter(retryDelay));
    }
  }
  // Another order on the account may still wait for its own reading.
  unsettledAccounts$.setState((keys) => keys.filter((_, index) => index !== keys.indexOf(key)), true);
}

/** While true nothing more can be sent on the account: the user doesn't see yet what became of his last order. */
export const isOutcomePending = (account: AccountIdentity): boolean =>
  unsettledAccounts$.getState().includes(getUnsettledKey(account));

export const useIsOutcomePending = (account: AccountIdentity): boolean =>
  useStore(unsettledAccounts$, (keys) => keys.includes(getUnsettledKey(account)));

/**
 * Sends one order and tells what became of it. Only the request itself decides that. After an unknown outcome
 * the portfolio is read again, and until that has worked every further order on the account is refused.
 */
export async function runOrder({
  account,
  send,
  refetchPortfolio,
  tracker,
  latency,
  after = [],
}: Order): Promise<OrderOutcome> {
  if (!account.id || !account.server || isOutcomePending(account)) return { kind: 'refused' };

  tracker?.start();
  let outcome: OrderOutcome;
  try {
    outcome = { kind: 'done', reply: await send() };
  } catch (error) {
    outcome = getErrorOutcome(error);
  }

  if (outcome.kind === 'unknown') void blockAccountUntilRefetched(getUnsettledKey(account), refetchPortfolio);
  if (outcome.kind === 'done') {
    const { reply } = outcome;
    if (latency) runAndReportErrors(() => tracker?.finish(latency(reply)));
    for (const callback of after) runAndReportErrors(() => callback(reply));
  }
  return outcome;
}
