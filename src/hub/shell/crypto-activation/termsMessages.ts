/*
 * Gives the texts of the crypto terms form short names, under which the form, its header, footer
 * and scroll hint pass them to `lang`.
 */
import { hubMessages, message } from '../../translations';

/**
 * Three checkboxes share `termsAndConditionsConfirm` and differ only in the document title
 * inserted. `confirm` is the word emphasised within `confirmInformation`, separate from the button
 * label `confirmButton`.
 */
export const termsMessages = {
  header: message('termsAndConditions.header'),
  description: message('termsAndConditions.descriptionAllCrypto'),
  toProceed: message('termsAndConditions.toProceed'),
  termsAndConditions: message('termsAndConditions.title'),
  termsAndConditionsAccept: message('termsAndConditions.acceptTerms'),
  termsAndConditionsAllow: message('termsAndConditions.allow'),
  termsAndConditionsConfirm: message('termsAndConditions.confirm'),
  confirmInformation: message('termsAndConditions.confirmInformation'),
  confirmButton: message('termsAndConditions.button.confirm'),
  cancelButton: message('termsAndConditions.button.cancel'),
  disclaimer: message('termsAndConditions.disclaimer'),
  nfaInvestorAdvisory: message('termsAndConditions.nfaInvestorAdvisory'),
  cftcCustomerAdvisory: message('termsAndConditions.cftcCustomerAdvisory'),
  riskDisclosureTradingDigitalAssets: message('termsAndConditions.riskDisclosureTradingDigitalAssets'),
  scrollDown: message('termsAndConditions.scrollDown'),
  confirm: hubMessages.confirm,
};
