import { startTransition, useDeferredValue, useState } from 'react';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { useAccount } from './AccountProvider';
import { type AccountSummary } from './AccountSummary';
import { useAccountStreamUrl } from './useAccountUpdateV3';

type Options = { subscribe: boolean };
type StreamedSummary = { address?: string; summary: AccountSummary };

/** What the stream has told of the present account so far. */
function useStreamedSummary({ subscribe }: Options, schedule: (update: () => void) => void): StreamedSummary {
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

/** The account with its figures; where both name a field, the account's own counts. */
function useAccountWithSummary({ summary }: StreamedSummary) {
  const account = useAccount();
  return { ...summary, ...account, margin: summary.margin ?? {}, spot: summary.spot ?? {} };
}

const runImmediately = (update: () => void) => update();

/**
 * The account around the caller with its live figures, over a stream of the caller's own.
 * For the selected account `accountUpdateStore$` has them already.
 */
export const useAccountUpdate = (options: Options = { subscribe: true }) =>
  useAccountWithSummary(useStreamedSummary(options, runImmediately));

/** The same, drawn when nothing more urgent is to be. */
export const useAccountUpdateV2 = (options: Options = { subscribe: true }) =>
  useAccountWithSummary(useDeferredValue(useStreamedSummary(options, startTransition)));
