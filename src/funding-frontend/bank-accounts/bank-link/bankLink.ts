import { deviceInfo } from '~/platform/deviceInfo';
import { FeatureType, TransferType } from '../records/featureTypes';

/** Shared ID of the banners about expired and renewed bank logins, so that they replace each other. */
export const BANNER_ID = 'BANK_LINK_BANNER_ID';

const capitalOneInstitutionIds = ['ins_128026', 'ins_9'];
/**
 * Banks that return a token instead of the account number. For their accounts, the app shows `mask`, which contains
 * digits that the user recognises.
 */
const tokenizedAccountInstitutionIds = ['ins_56'];

export const isCapitalOne = (institutionId?: string) =>
  !!institutionId && capitalOneInstitutionIds.includes(institutionId);

export const isInstitutionWithTokenizedAccounts = (institutionId?: string) =>
  !!institutionId && tokenizedAccountInstitutionIds.includes(institutionId);

export function getBannerFeatureType(transferType?: TransferType): FeatureType {
  if (transferType === TransferType.Deposit) return FeatureType.Deposit;
  return transferType === TransferType.Withdrawal ? FeatureType.Withdrawal : FeatureType.BankAccount;
}

/** Builds the request body for a Plaid link token. If `itemId` is set, the token renews an expired bank login. */
export function getLinkTokenRequestData(itemId?: string) {
  const { platform, bundleIdentifier } = deviceInfo;
  const item = itemId ? { item_id: itemId } : {};
  return platform === 'android'
    ? { ...item, android_package_name: bundleIdentifier }
    : { ...item, redirect_uri: `https://${bundleIdentifier}/plaid/` };
}

// Plaid opens within the current screen, so the flow needs no return URL and no stored state.
export const getSuccessURIForTransferType = (_transferType?: TransferType) => '';
export const getExitURIForTransferType = (_transferType?: TransferType) => '';
export const getPlaidData = () => null;
export const storePlaidData = (..._data: unknown[]) => undefined;
export const removePlaidData = (..._data: unknown[]) => undefined;
