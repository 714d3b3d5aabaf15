import { useAppConfig } from '~/app-shell/trading-config';
import { type FlagPredicate, isFlagOn } from './flags';

/** Whether the host's flags choose this design or source: `useFlag('currentTicket')`. */
export const useFlag = (predicate: FlagPredicate): boolean =>
  isFlagOn(predicate, useAppConfig().nativeConfigs.remoteConfigs);
