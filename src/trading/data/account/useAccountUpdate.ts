import { startTransition, useDeferredValue, useState } from 'react';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { useAccount } from './AccountProvider';
import { type AccountSummary } from './AccountSummary';
import { useAccountStreamUrl } from './useAccountUpdateV3';

type Options = { subscribe: boolean };
type StreamedSummary = { address?: string; summary: AccountSummary };

/** Accumulates the streamed values for the current account. */
function useStreamedAccountSummary({ subscribe }: Options, schedule: (update: () => void) => void): StreamedSummary {
  const address = useAccountStreamUrl();
  const [streamed, setStreamed] = useState<StreamedSummary>({ summary: {} });
  useStreamV2<AccountSummary>([StreamEvents.AccountUpdate], address, subscribe, ({ data }) =>
    schedule(() =>
      setStreamed((previous) => ({
        address,
        summary: previous.address === address ? { ...previous.summary, ...data } : data,
      })),
    ),
  );
  return streamed.address === address ? streamed : { address, summary: {} };
}

/** Merges the streamed values into the account, whose own fields take precedence. */
function useAccountWithSummary({ summary }: StreamedSummary) {
  const account = useAccount();
  return { ...summary, ...account, margin: summary.margin ?? {}, spot: summary.spot ?? {} };
}

const runImmediately = (update: () => void) => update();

/**
 * Returns the account from context with its live values. Each call opens its own stream, so use `accountUpdateStore$`
 * for the selected account.
 */
export const useAccountUpdate = (options: Options = { subscribe: true }) =>
  useAccountWithSummary(useStreamedAccountSummary(options, runImmediately));

/** Like `useAccountUpdate`, but renders updates with low priority. */
export const useAccountUpdateV2 = (options: Options = { subscribe: true }) =>
  useAccountWithSummary(useDeferredValue(useStreamedAccountSummary(options, startTransition)));
