import { useEffect, useEffectEvent } from 'react';
import { useInFront } from '~/platform/appState';
import { every } from '~/platform/clock';
import { askedWait, nextReadMs } from '~/platform/retries';

const LOOK_AGAIN_MS = 5000;

/** The gateway tells nobody of a level that was moved elsewhere, so whoever changes one looks again and again; so does whoever
 * waits for the network. A busy server that asks for more time by its `error` gets it. */
export function useKeepFresh(
  refetch: (options: { cancelRefetch: boolean }) => unknown,
  isWanted: boolean,
  error: unknown,
) {
  const isInFront = useInFront();
  const look = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  const pause = askedWait(error) ? nextReadMs(error, LOOK_AGAIN_MS) : LOOK_AGAIN_MS;
  useEffect(() => (isInFront && isWanted ? every(pause, () => look()) : undefined), [isInFront, isWanted, pause]);
}
