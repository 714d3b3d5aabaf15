import { BadgeType } from '~/page-kit';
import { commonMessages } from '../../core/locales/commonMessages';
import { type BadgeConfiguration } from '../../ui-kit/EnvBadge';
import { BankAccountPageMessages as messages } from './bankAccountMessages';

const bankAccountBadges: Record<string, BadgeConfiguration> = {
  confirmed: { type: BadgeType.Green, message: messages.bankAccountPageVerified },
  e_verified: { type: BadgeType.Green, message: messages.bankAccountPageEverified },
  unconfirmed: { type: BadgeType.Yellow, message: messages.bankAccountPageNotVerified },
  disabled: { type: BadgeType.Grey, message: messages.bankAccountPageDisabled },
};

const pending = { type: BadgeType.Yellow, message: commonMessages.pending };
const cardProfileBadges: Record<string, BadgeConfiguration> = {
  confirmed: { type: BadgeType.Green, message: commonMessages.verified },
  unconfirmed: pending,
  disabled: { type: BadgeType.Red, message: commonMessages.rejected },
};

/** Returns undefined for a status without a badge. */
export const getBankAccountBadgeConfiguration = (status: string): BadgeConfiguration | undefined =>
  bankAccountBadges[status];

export const getCardProfileBadgeConfiguration = (status: string): BadgeConfiguration =>
  cardProfileBadges[status] ?? pending;
