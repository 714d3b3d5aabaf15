import { AppMode } from '../core/bootstrap/HalvixProvider';
import {
  type CfdFunnelStatus,
  CryptoOnboardingStatus,
  type FunnelBannerType,
  type FunnelStatus,
  type NextStepType,
  type ProcessStatus,
  TorvekFunnel,
  W8W9Status,
} from './FunnelStatus';

/** Page sections that are only shown in certain states of the account application. */
export const WrappedComponent = {
  ACCOUNT_LIST_CONTROLLER: 'accountListController',
  FUNDING_BUTTONS_CONTAINER: 'fundingButtonsContainer',
  ACCOUNT_FUNNEL_WRAPPER: 'accountFunnelWrapper',
  FAQ_CARD: 'FAQCard',
} as const;
export type WrappedComponent = (typeof WrappedComponent)[keyof typeof WrappedComponent];

const {
  BEFORE_YOU_BEGIN,
  AWAITING_CLIENT_INFO,
  DOCUMENTS_UPLOADED,
  MORE_INFO_REQUIRED,
  READY_FOR_FUNDING,
  FUNDED,
  TRADED,
  FUNDING_PROHIBITED,
} = TorvekFunnel;

const applicationStates = [BEFORE_YOU_BEGIN, AWAITING_CLIENT_INFO, DOCUMENTS_UPLOADED];
const statesUntilFunded = [...applicationStates, MORE_INFO_REQUIRED, READY_FOR_FUNDING];
const fundedStates = [FUNDED, TRADED, FUNDING_PROHIBITED, null];

type FunnelStatusPredicate = (status: FunnelStatus | null | undefined) => boolean;

/**
 * Creates a predicate for the status of the account application. If `torvekFunnel` is `null`, the user has no
 * application or the request failed. If it is undefined, the status hasn't loaded.
 */
const createFunnelStatePredicate =
  (states: readonly (TorvekFunnel | null)[]): FunnelStatusPredicate =>
  (status) =>
    status?.torvekFunnel !== undefined && states.includes(status.torvekFunnel);

export const shouldRenderAccountListController = createFunnelStatePredicate([READY_FOR_FUNDING, ...fundedStates]);
export const shouldRenderFundingButtonsContainer = createFunnelStatePredicate(fundedStates);
export const shouldRenderFaqCard = createFunnelStatePredicate(statesUntilFunded);
export const shouldRenderAccountFunnelWrapper: FunnelStatusPredicate = (status) =>
  shouldRenderFaqCard(status) && status?.cryptoFunnel === CryptoOnboardingStatus.NotFound;
/** Whether to redirect from pages that aren't available yet at this stage of the application. */
export const shouldBeRedirectedToMainPage = createFunnelStatePredicate(applicationStates);

export const shouldRenderByComponent: Record<WrappedComponent, FunnelStatusPredicate> = {
  accountListController: shouldRenderAccountListController,
  fundingButtonsContainer: shouldRenderFundingButtonsContainer,
  accountFunnelWrapper: shouldRenderAccountFunnelWrapper,
  FAQCard: shouldRenderFaqCard,
};

export const getProcessStatus = (torvekFunnel: TorvekFunnel | null | undefined): ProcessStatus =>
  torvekFunnel === READY_FOR_FUNDING ? 'APPROVED' : 'PROCESSING';

export function getNextStep(status: ProcessStatus, canOnboardCrypto: boolean): NextStepType {
  if (status !== 'APPROVED') return 'CREATE_BANK_ACCOUNT';
  return canOnboardCrypto ? 'DEPOSIT_WITH_CRYPTO' : 'DEPOSIT';
}

export type CfdFunnelState = { status: ProcessStatus; bannerType?: FunnelBannerType; nextStep?: NextStepType };

const resumableState: CfdFunnelState = { status: 'PROCESSING', nextStep: 'CFD_RESUME_APPLICATION' };

/** State of the share trading application for each status of the tax interview, until share trading is enabled. */
const statesByInterviewStatus: { [status in W8W9Status]?: CfdFunnelState } = {
  [W8W9Status.INTERVIEW_INVALID]: { status: 'DENIED_LAST_STEP', bannerType: 'CFD_DECLINED' },
  [W8W9Status.OPTIN]: resumableState,
  [W8W9Status.SERVER_ERROR]: resumableState,
  [W8W9Status.VALIDATE_ERROR]: resumableState,
  [W8W9Status.INTERVIEW_STARTED]: resumableState,
  [W8W9Status.INTERVIEW_OUTDATED]: resumableState,
  [W8W9Status.INTERVIEW_IN_QUEUE]: { status: 'PROCESSING_LAST_STEP' },
};

/** Returns what to show for the share trading application, or undefined to hide it. */
export function mapCFDToFunnelConfig(
  appMode: AppMode,
  { sharesTradingEnabled, w8w9Status, dataUserType }: CfdFunnelStatus,
): CfdFunnelState | undefined {
  if (!dataUserType) return undefined;
  if (sharesTradingEnabled)
    return w8w9Status === W8W9Status.INTERVIEW_VALID
      ? {
          status: 'APPROVED',
          bannerType: 'CFD_APPROVED',
          nextStep: appMode === AppMode.Halvix ? 'CFD_RELOAD' : undefined,
        }
      : undefined;
  return w8w9Status ? statesByInterviewStatus[w8w9Status] : { status: 'APPROVED_FIRST_STEP' };
}
