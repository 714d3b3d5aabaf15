import { useAppConfig } from '~/app-shell/trading-config';
import { type FlagPredicate, isFlagOn } from './flags';

/** Whether the host's flags enable the given design or data source, for example `useFlag('currentTicket')`. */
export const useFlag = (predicate: FlagPredicate): boolean =>
  isFlagOn(predicate, useAppConfig().nativeConfigs.remoteConfigs);
