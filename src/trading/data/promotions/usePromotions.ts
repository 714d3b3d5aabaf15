import { useCachedUser } from '../account/useUserExtendedQuery';
import { DivisionId } from '../enumerations/DivisionId';
import { useFlag } from '../flags/useFlag';
import {
  type AvailableAssetClassesResult,
  useAvailableAssetClassesQuery,
} from '../instruments/useAvailableAssetClassesQuery';
import { useAsyncStorage } from '../storage/useAsyncStorage';

/** The hub's banners also read this stored value. */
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

/** Returns the account's asset classes, and remembers on the device if they include share CFDs. */
export function useInstrumentsCategoriesQuery() {
  const setAccessToSharesCFDs = useStoreAccessStatusToSharesCFDs();
  // Ignore storage errors, because the next load tries again.
  return useAvailableAssetClassesQuery((result) => void setAccessToSharesCFDs(result).catch(() => undefined));
}

/**
 * Whether the account lacks an asset class for which users in the given divisions can apply. Undefined until the asset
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

/** Whether to show share CFDs as locked, because the account lacks them but the user can apply for access. */
export const useShouldShowCFDsPromo = (): boolean => useIsMissingShareCfds() === true;

/** Whether to show ETF CFDs as locked, because the account lacks them but the user can apply for access. */
export const useShouldShowEtfCfdsPromo = (): boolean => useIsMissingEtfCfds() === true;

/** Whether the selected promotion no longer applies, for example after switching accounts. */
export function useIsPromotionOver(promotion: 'SHARES_CFDS_PROMO' | 'ETF_CFDS_PROMO'): boolean {
  const [isMissingShares, isMissingEtfs] = [useIsMissingShareCfds(), useIsMissingEtfCfds()];
  return (promotion === 'SHARES_CFDS_PROMO' ? isMissingShares : isMissingEtfs) === false;
}
