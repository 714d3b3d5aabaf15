/** Status of the account application in the hub API. */
export const TorvekFunnel = {
  BEFORE_YOU_BEGIN: 'Before You Begin',
  AWAITING_CLIENT_INFO: 'Awaiting Client Info',
  DOCUMENTS_UPLOADED: 'Documents Uploaded',
  MORE_INFO_REQUIRED: 'More Info Required',
  READY_FOR_FUNDING: 'Ready For Funding',
  FUNDED: 'Funded',
  TRADED: 'Traded',
  FUNDING_PROHIBITED: 'Funding Prohibited',
} as const;
export type TorvekFunnel = (typeof TorvekFunnel)[keyof typeof TorvekFunnel];

export const CryptoOnboardingStatus = {
  Pending: 'PENDING',
  Approved: 'APPROVED',
  NotFound: 'NOTFOUND',
  Error: 'ERROR',
  Disabled: 'DISABLED',
  Denied: 'DENIED',
} as const;
export type CryptoOnboardingStatus = (typeof CryptoOnboardingStatus)[keyof typeof CryptoOnboardingStatus];

/** Status of the US tax interview, which users have to complete before they can trade shares. */
export const W8W9Status = {
  INTERVIEW_VALID: 'interviewvalid',
  INTERVIEW_INVALID: 'interviewinvalid',
  OPTIN: 'optin',
  SERVER_ERROR: 'servererror',
  VALIDATE_ERROR: 'validateerror',
  INTERVIEW_STARTED: 'interviewstarted',
  INTERVIEW_OUTDATED: 'interviewoutdated',
  INTERVIEW_IN_QUEUE: 'interviewinqueue',
} as const;
export type W8W9Status = (typeof W8W9Status)[keyof typeof W8W9Status];

export type CfdFunnelStatus = {
  sharesTradingEnabled?: boolean;
  w8w9Status?: W8W9Status | null;
  /** Market data user type, such as "non-professional". Only checked for presence. */
  dataUserType?: unknown;
};

export type FunnelStatus = {
  torvekFunnel?: TorvekFunnel | null;
  cryptoFunnel?: CryptoOnboardingStatus | null;
  cfdFunnel?: CfdFunnelStatus | null;
};

/** Used for demo accounts and after failed requests. */
export const emptyFunnelStatus: FunnelStatus = { torvekFunnel: null, cryptoFunnel: null, cfdFunnel: null };

/** Combined status of an application's three steps. */
export type ProcessStatus =
  | 'PROCESSING'
  | 'APPROVED'
  | 'DENIED'
  | 'DENIED_LAST_STEP'
  | 'PROCESSING_LAST_STEP'
  | 'APPROVED_FIRST_STEP';
export type FunnelBannerType =
  | 'WARNING_UNDER_REVIEW'
  | 'ERROR_NOT_ELIGIBLE'
  | 'CFD_APPROVED'
  | 'CFD_DECLINED'
  | 'IRA_APPROVED';
export type NextStepType =
  | 'DEPOSIT'
  | 'DEPOSIT_WITH_CRYPTO'
  | 'CREATE_BANK_ACCOUNT'
  | 'CFD_RESUME_APPLICATION'
  | 'CFD_RELOAD';
export type FunnelType = 'ACCOUNTS' | 'CRYPTO' | 'CFD';
