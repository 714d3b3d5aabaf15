/*
 * Collects the texts about linking a bank through Plaid as message descriptors, so that components
 * refer to a property instead of repeating translation IDs. The descriptors are built once when
 * the module loads; a component has to pass one to `lang` while rendering to get the text in the
 * current language.
 */
import { message } from '../../translations';

/**
 * Property names and IDs are separate: `plaidCloudTitle` stands for `plaid.cloud.title`. Renaming
 * a property affects only code, while changing an ID changes which translation is looked up.
 */
export const plaidMessages = {
  selectVerificationMethod: message('createBankAccountForm.selectVerificationMethod'),
  plaidInstantVerification: message('plaid.instantVerification'),
  getVerifiedInstantlyTitle: message('createBankAccountInstantVerification.getVerifiedInstantlyTitle'),
  getVerifyInstantlyDescription: message('createBankAccountInstantVerification.getVerifyInstantlyDescription'),
  fullySecureAndPrivateTitle: message('createBankAccountInstantVerification.fullySecureAndPrivateTitle'),
  fullySecureAndPrivateDescription: message('createBankAccountInstantVerification.fullySecureAndPrivateDescription'),
  noImpactCreditScoreTitle: message('createBankAccountInstantVerification.noImpactCreditScoreTitle'),
  noImpactCreditScoreDescription: message('createBankAccountInstantVerification.noImpactCreditScoreDescription'),
  instantAchTitle: message('createBankAccountInstantVerification.instantAchTitle'),
  instantAchDescription: message('createBankAccountInstantVerification.instantAchDescription'),
  plaidInstantEVerification: message('plaid.instantEVerification'),
  aboutPlaid: message('plaid.aboutPlaid'),
  plaidConnectionDisclaimer: message('plaid.connectionDisclaimer'),
  plaidSecurityTitle: message('plaid.security.title'),
  plaidSecurityDescription: message('plaid.security.description'),
  plaidCloudTitle: message('plaid.cloud.title'),
  plaidCloudDescription: message('plaid.cloud.description'),
  plaidMfaTitle: message('plaid.mfa.title'),
  plaidMfaDescription: message('plaid.mfa.description'),
  moreAboutPlaid: message('plaid.moreAboutPlaid'),
};
