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

/** The parts of a page that show only at some states of the application for an account. */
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

const applying = [BEFORE_YOU_BEGIN, AWAITING_CLIENT_INFO, DOCUMENTS_UPLOADED];
const untilFunded = [...applying, MORE_INFO_REQUIRED, READY_FOR_FUNDING];
const funded = [FUNDED, TRADED, FUNDING_PROHIBITED, null];

type Rule = (status: FunnelStatus | null | undefined) => boolean;

/** Null in the list is a state that is known to be none, not one that isn't known. */
const isIn =
  (states: readonly (TorvekFunnel | null)[]): Rule =>
  (status) =>
    status?.torvekFunnel !== undefined && states.includes(status.torvekFunnel);

export const shouldRenderAccountListController = isIn([READY_FOR_FUNDING, ...funded]);
export const shouldRenderFundingButtonsContainer = isIn(funded);
export const shouldRenderFaqCard = isIn(untilFunded);
export const shouldRenderAccountFunnelWrapper: Rule = (status) =>
  shouldRenderFaqCard(status) && status?.cryptoFunnel === CryptoOnboardingStatus.NotFound;
/** For pages that an applicant has no use for yet. */
export const shouldBeRedirectedToMainPage = isIn(applying);

export const shouldRender: Record<WrappedComponent, Rule> = {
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

const resumable: CfdFunnelState = { status: 'PROCESSING', nextStep: 'CFD_RESUME_APPLICATION' };

/** While shares can't be traded yet, by the state of the interview. */
const underWay: { [status in W8W9Status]?: CfdFunnelState } = {
  [W8W9Status.INTERVIEW_INVALID]: { status: 'DENIED_LAST_STEP', bannerType: 'CFD_DECLINED' },
  [W8W9Status.OPTIN]: resumable,
  [W8W9Status.SERVER_ERROR]: resumable,
  [W8W9Status.VALIDATE_ERROR]: resumable,
  [W8W9Status.INTERVIEW_STARTED]: resumable,
  [W8W9Status.INTERVIEW_OUTDATED]: resumable,
  [W8W9Status.INTERVIEW_IN_QUEUE]: { status: 'PROCESSING_LAST_STEP' },
};

/** What the application for shares shows; nothing where there is none to show. */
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
  return w8w9Status ? underWay[w8w9Status] : { status: 'APPROVED_FIRST_STEP' };
}
