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

/** Outcome of an order. `unknown` means that the order may or may not have been executed. */
export type OrderOutcome =
  | { kind: 'done'; reply: ExecutionResult }
  | { kind: 'refused'; code?: string }
  | { kind: 'unknown' };

type Order = {
  /** Account that was selected when the confirmation opened. */
  account: Pick<UserAccount, 'id' | 'server'>;
  /** Sends the request once. Rejects unless the response proves that the order was executed. */
  send: () => Promise<ExecutionResult>;
  /** Reloads the portfolio. Rejects if this fails. */
  refetchPortfolio: () => Promise<void>;
  /** Measures the request's duration and reports it with the data from `getLatencyData` after a successful order. */
  tracker?: { start: () => void; finish: (data: LatencyData) => void };
  getLatencyData?: (reply: ExecutionResult) => LatencyData;
  /**
   * Called after a successful order, for example to update the cache or show a toast. Errors don't affect the outcome.
   */
  successCallbacks?: ((reply: ExecutionResult) => void)[];
};

/** Treats server errors as unknown outcomes, unless the error code proves that the order wasn't executed. */
function getErrorOutcome(error: unknown): OrderOutcome {
  if (error instanceof NotSentError) return { kind: 'refused' };
  if (!(error instanceof HttpError) || error.code !== 'ERR_STATUS') return { kind: 'unknown' };
  const { message } = (error.response?.data ?? {}) as { message?: unknown };
  const code = typeof message === 'string' ? message : '';
  return (error.status ?? 0) < 500 || isConclusiveRefusal(code) ? { kind: 'refused', code } : { kind: 'unknown' };
}

type AccountIdentity = { server?: string; id?: string };

/** Accounts with an unknown order outcome. Entries are removed once the portfolio has been reloaded. */
const accountsWithPendingOutcome$ = createStore<readonly string[]>(() => []);
const getAccountIdentityKey = ({ server, id }: AccountIdentity) => `${server}:${id}`;

const MIN_RETRY_DELAY_MS = 1000;
/** Kept short, because the user can't close trades until the portfolio has been reloaded. */
const MAX_RETRY_DELAY_MS = 5000;

async function blockAccountUntilRefetched(key: string, refetchPortfolio: Order['refetchPortfolio']) {
  accountsWithPendingOutcome$.setState((keys) => [...keys, key], true);
  for (let retryDelay = MIN_RETRY_DELAY_MS; ; retryDelay = Math.min(2 * retryDelay, MAX_RETRY_DELAY_MS)) {
    try {
      await refetchPortfolio();
      break;
    } catch {
      await wait(addJitter(retryDelay));
    }
  }
  // Remove only one entry, because another order on the same account may still be waiting for its own reload.
  accountsWithPendingOutcome$.setState((keys) => keys.filter((_, index) => index !== keys.indexOf(key)), true);
}

/** Whether the outcome of an earlier order is still unknown. If so, further orders are refused. */
export const isOrderOutcomePending = (account: AccountIdentity): boolean =>
  accountsWithPendingOutcome$.getState().includes(getAccountIdentityKey(account));

export const useIsOrderOutcomePending = (account: AccountIdentity): boolean =>
  useStore(accountsWithPendingOutcome$, (keys) => keys.includes(getAccountIdentityKey(account)));

/**
 * Sends an order and returns its outcome. After an unknown outcome, further orders on the account are refused until the
 * portfolio has been reloaded.
 */
export async function runOrder({
  account,
  send,
  refetchPortfolio,
  tracker,
  getLatencyData,
  successCallbacks = [],
}: Order): Promise<OrderOutcome> {
  if (!account.id || !account.server || isOrderOutcomePending(account)) return { kind: 'refused' };

  tracker?.start();
  let outcome: OrderOutcome;
  try {
    outcome = { kind: 'done', reply: await send() };
  } catch (error) {
    outcome = getErrorOutcome(error);
  }

  if (outcome.kind === 'unknown') void blockAccountUntilRefetched(getAccountIdentityKey(account), refetchPortfolio);
  if (outcome.kind === 'done') {
    const { reply } = outcome;
    if (getLatencyData) runAndReportErrors(() => tracker?.finish(getLatencyData(reply)));
    for (const callback of successCallbacks) runAndReportErrors(() => callback(reply));
  }
  return outcome;
}
