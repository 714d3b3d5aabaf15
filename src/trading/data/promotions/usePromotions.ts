import { useCachedUser } from '../account/useUserExtendedQuery';
import { DivisionId } from '../enumerations/DivisionId';
import { useFlag } from '../flags/useFlag';
import {
  type AvailableAssetClassesResult,
  useAvailableAssetClassesQuery,
} from '../instruments/useAvailableAssetClassesQuery';
import { useAsyncStorage } from '../storage/useAsyncStorage';

/** The hub's banners read it, too. */
type ShareCfdsSeenRecord = { hasBeenSeen: boolean };
const notSeen: ShareCfdsSeenRecord = { hasBeenSeen: false };

const hasShareCfds = ({ availableAssetClasses }: AvailableAssetClassesResult) =>
  availableAssetClasses.some((name) => name.toLowerCase().includes('equity'));

/** Remembers on this device that the user has received share CFDs. */
export function useStoreAccessStatusToSharesCFDs() {
  const [read, write] = useAsyncStorage<ShareCfdsSeenRecord | null>('SHARE_CFDS_ENABLED', notSeen);
  return async (result: AvailableAssetClassesResult) => {
    if (hasShareCfds(result) && !(await read())?.hasBeenSeen) await write({ hasBeenSeen: true });
  };
}

/** The account's asset classes. */
export function useInstrumentsCategoriesQuery() {
  const setAccessToSharesCFDs = useStoreAccessStatusToSharesCFDs();
  // A device that can't write asks again next time.
  return useAvailableAssetClassesQuery((result) => void setAccessToSharesCFDs(result).catch(() => undefined));
}

/**
 * Whether the classes lack something that the user, in one of these divisions, could apply for. Nothing while one of
 * the two isn't known.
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

/** Whether a locked entry stands in place of the share CFDs. */
export const useShouldShowCFDsPromo = (): boolean => useIsMissingShareCfds() === true;

/** Whether a locked entry stands in place of the ETF CFDs. */
export const useShouldShowEtfCfdsPromo = (): boolean => useIsMissingEtfCfds() === true;

/** Whether a promotion that was chosen has nothing to offer any more, as after a change of account. */
export function useIsPromotionOver(promotion: 'SHARES_CFDS_PROMO' | 'ETF_CFDS_PROMO'): boolean {
  const [isMissingShares, isMissingEtfs] = [useIsMissingShareCfds(), useIsMissingEtfCfds()];
  return (promotion === 'SHARES_CFDS_PROMO' ? isMissingShares : isMissingEtfs) === false;
}
