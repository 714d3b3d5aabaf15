import { deviceInfo } from '~/platform/deviceInfo';
import { FeatureType, TransferType } from '../records/featureTypes';

/** The notices about a login that ran out or was renewed take each other's place under this id. */
export const BANNER_ID = 'BANK_LINK_BANNER_ID';

const capitalOneInstitutionIds = ['ins_128026', 'ins_9'];
/** They give a number in place of the real one, of which only the last digits mean anything to the user. */
const tokenizedAccountInstitutionIds = ['ins_56'];

export const isCapitalOne = (institutionId?: string) =>
  !!institutionId && capitalOneInstitutionIds.includes(institutionId);

export const isInstitutionWithTokenizedAccounts = (institutionId?: string) =>
  !!institutionId && tokenizedAccountInstitutionIds.includes(institutionId);

export function getBannerFeatureType(transferType?: TransferType): FeatureType {
  if (transferType === TransferType.Deposit) return FeatureType.Deposit;
  return transferType === TransferType.Withdrawal ? FeatureType.Withdrawal : FeatureType.BankAccount;
}

/** What a link token is asked for with: where the bank's own page leads back to. An item is a login to be renewed. */
export function getLinkTokenRequestData(itemId?: string) {
  const { platform, bundleIdentifier } = deviceInfo;
  const item = itemId ? { item_id: itemId } : {};
  return platform === 'android'
    ? { ...item, android_package_name: bundleIdentifier }
    : { ...item, redirect_uri: `https://${bundleIdentifier}/plaid/` };
}

// A run lives within its screen: it has no address to come back to, and nothing of it is kept.
export const getSuccessURIForTransferType = (_transferType?: TransferType) => '';
export const getExitURIForTransferType = (_transferType?: TransferType) => '';
export const getPlaidData = () => null;
export const storePlaidData = (..._data: unknown[]) => undefined;
export const removePlaidData = (..._data: unknown[]) => undefined;
