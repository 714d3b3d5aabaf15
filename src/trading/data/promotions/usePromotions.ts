import { useCachedUser } from '../account/useUserExtendedQuery';
import { DivisionId } from '../enumerations/DivisionId';
import { useFlag } from '../flags/useFlag';
import {
  type AvailableAssetClassesResult,
  useAvailableAssetClassesQuery,
} from '../instruments/useAvailableAssetClassesQuery';
import { useAsyncStorage } from '../storage/useAsyncStorage';

/** The hub's banners also use this record. */
type ShareCfdsSeenRecord = { hasBeenSeen: boolean };
const notSeen: ShareCfdsSeenRecord = { hasBeenSeen: false };

const hasShareCfds = ({ availableAssetClasses }: AvailableAssetClassesResult) =>
  availableAssetClasses.some((name) => name.toLowerCase().includes('equity'));

/** Remembers on this device that the user has had access to share CFDs. */
export function useStoreAccessStatusToSharesCFDs() {
  const [read, write] = useAsyncStorage<ShareCfdsSeenRecord | null>('SHARE_CFDS_ENABLED', notSeen);
  return async (result: AvailableAssetClassesResult) => {
    if (hasShareCfds(result) && !(await read())?.hasBeenSeen) await write({ hasBeenSeen: true });
  };
}

/** Returns the account's asset classes. If they include share CFDs, this is remembered on the device. */
export function useInstrumentsCategoriesQuery() {
  const setAccessToSharesCFDs = useStoreAccessStatusToSharesCFDs();
  // If the device can't store this, it tries again next time.
  return useAvailableAssetClassesQuery((result) => void setAccessToSharesCFDs(result).catch(() => undefined));
}

/**
 * Whether the account lacks an asset class that users of the given divisions can apply for. Undefined until the asset
 * classes and the user have loaded.
 */
function useIsMissingAssetClass(
  divisions: readonly DivisionId[],
  hasAssetClass: (result: AvailableAssetClassesResult) => boolean,
) {
  const { data: assetClasses } = useInstrumentsCategoriesQuery();
  const user = useCachedUser();
  if (!assetClasses || !user) return undefined;
  return user.division !== undefined && divisions.includes(user.division) && !hasAssetClass(assetClasses);
}

const shareCfdDivisions = [DivisionId.KEL, DivisionId.KAP, DivisionId.KAU];
const etfCfdDivisions = [DivisionId.KEL];

const useIsMissingShareCfds = () => useIsMissingAssetClass(shareCfdDivisions, hasShareCfds);
function useIsMissingEtfCfds() {
  const isMissing = useIsMissingAssetClass(etfCfdDivisions, ({ availableAssetClasses }) =>
    availableAssetClasses.includes('ETF'),
  );
  return useFlag('etfPromotion') && isMissing;
}

/** Whether to show a locked entry instead of the share CFDs. */
export const useShouldShowCFDsPromo = (): boolean => useIsMissingShareCfds() === true;

/** Whether to show a locked entry instead of the ETF CFDs. */
export const useShouldShowEtfCfdsPromo = (): boolean => useIsMissingEtfCfds() === true;

/** Whether the selected promotion no longer applies, for example after a change of account. */
export function useIsPromotionOver(promotion: 'SHARES_CFDS_PROMO' | 'ETF_CFDS_PROMO'): boolean {
  const [isMissingShares, isMissingEtfs] = [useIsMissingShareCfds(), useIsMissingEtfCfds()];
  return (promotion === 'SHARES_CFDS_PROMO' ? isMissingShares : isMissingEtfs) === false;
}
