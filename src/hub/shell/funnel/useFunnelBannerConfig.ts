/*
 * Looks up what a funnel banner says and how the three steps of an application are named. Callers
 * pass a banner type, such as the `bannerType` from `mapCFDToFunnelConfig`, or an application type
 * to one of the two returned functions. The tables hold untranslated messages, so the caller still
 * has to translate them.
 */
import { InlineNotificationStatus } from '~/design-system/hub';
import { type HubMessage, hubMessages } from '../../translations';
import { useLabelMapping } from '../core/division/useLabelMapping';
import { type FunnelBannerType, type FunnelType } from './FunnelStatus';

const { accountFunnel, cfdFunnel } = hubMessages;

/**
 * The flags are optional, and leaving one out means the element isn't requested.
 */
export type FunnelBannerConfig = {
  boldLabel?: HubMessage;
  label: HubMessage;
  showCloseButton?: boolean;
  showContactUs?: boolean;
  status: InlineNotificationStatus;
};

type StepLabels = Record<1 | 2 | 3, HubMessage>;

/** Returns the division's banner messages and step labels for each type of application. */
export function useFunnelBannerConfig() {
  const { getLabel } = useLabelMapping();
  // The tables are built inside the hook because `getLabel` depends on the division. As a `Record`
  // over the union type, this one fails to compile when a new banner type has no entry.
  const banners: Record<FunnelBannerType, FunnelBannerConfig> = {
    WARNING_UNDER_REVIEW: {
      label: accountFunnel.warningUnderReview,
      showCloseButton: true,
      status: InlineNotificationStatus.Warning,
    },
    ERROR_NOT_ELIGIBLE: {
      label: accountFunnel.errorNotEligible,
      showCloseButton: true,
      status: InlineNotificationStatus.Error,
    },
    CFD_APPROVED: {
      boldLabel: cfdFunnel.cfdApprovedBold,
      label: getLabel(cfdFunnel, 'cfdApprovedBody'),
      status: InlineNotificationStatus.Success,
    },
    CFD_DECLINED: {
      boldLabel: cfdFunnel.cfdDeniedBold,
      label: cfdFunnel.cfdDeniedBody,
      showContactUs: true,
      status: InlineNotificationStatus.Error,
    },
    IRA_APPROVED: {
      boldLabel: hubMessages.ira.iraFunnel.iraApprovedBold,
      label: hubMessages.ira.iraFunnel.iraApprovedBody,
      status: InlineNotificationStatus.Success,
    },
  };
  const { submittedApplication, awaitingApproval, accepted, approved } = hubMessages;
  // Crypto and account applications differ only in the third label.
  const steps: Record<FunnelType, StepLabels> = {
    CRYPTO: { 1: submittedApplication, 2: awaitingApproval, 3: accepted },
    ACCOUNTS: { 1: submittedApplication, 2: awaitingApproval, 3: approved },
    CFD: {
      1: cfdFunnel.marketDataDeclaration,
      2: getLabel(cfdFunnel, 'taxDeclaration'),
      3: getLabel(cfdFunnel, 'tradingEnabled'),
    },
  };
  return {
    getConfig: (type: FunnelBannerType) => banners[type],
    getStepLabelsConfig: (type: FunnelType) => steps[type],
  };
}
