import { startTransition, useDeferredValue, useState } from 'react';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { useAccount } from './AccountProvider';
import { type AccountSummary } from './AccountSummary';
import { useAccountStreamAddress } from './useAccountUpdateV3';

type Options = { subscribe: boolean };
type Figures = { address?: string; summary: AccountSummary };

/** What the stream has told of the present account so far. */
function useFigures({ subscribe }: Options, schedule: (update: () => void) => void): Figures {
  const address = useAccountStreamAddress();
  const [figures, setFigures] = useState<Figures>({ summary: {} });
  useStreamV2<AccountSummary>([StreamEvents.AccountUpdate], address, subscribe, ({ data }) =>
    schedule(() =>
      setFigures((known) => ({ address, summary: known.address === address ? { ...known.summary, ...data } : data })),
    ),
  );
  return figures.address === address ? figures : { address, summary: {} };
}

/** The account with its figures; where both name a field, the account's own counts. */
function useMerged({ summary }: Figures) {
  const account = useAccount();
  return { ...summary, ...account, margin: summary.margin ?? {}, spot: summary.spot ?? {} };
}

const atOnce = (update: () => void) => update();

/**
 * The account around the caller with its live figures, over a stream of the caller's own.
 * For the selected account `accountUpdateStore$` has them already.
 */
export const useAccountUpdate = (options: Options = { subscribe: true }) => useMerged(useFigures(options, atOnce));

/** The same, drawn when nothing more urgent is to be. */
export const useAccountUpdateV2 = (options: Options = { subscribe: true }) =>
  useMerged(useDeferredValue(useFigures(options, startTransition)));
