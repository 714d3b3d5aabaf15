import { useEffect, useEffectEvent } from 'react';
import { useInFront } from '~/platform/appState';
import { every } from '~/platform/clock';

const LOOK_AGAIN_MS = 5000;

/** The gateway tells nobody of a level that was moved elsewhere, so whoever changes one looks again and again; so does whoever
 * waits for the network. */
export function useKeepFresh(refetch: (options: { cancelRefetch: boolean }) => unknown, isWanted: boolean) {
  const isInFront = useInFront();
  const look = useEffectEvent(() => void refetch({ cancelRefetch: false }));
  useEffect(() => (isInFront && isWanted ? every(LOOK_AGAIN_MS, () => look()) : undefined), [isInFront, isWanted]);
}
