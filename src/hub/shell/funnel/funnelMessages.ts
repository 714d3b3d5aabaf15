/*
 * Ties the keys that the funnel components use to translatable messages, which `message` creates
 * from their ids. Components read a key directly or pass a whole group and a base key to
 * `getLabel`. A variant therefore has to stay in the same object as its base key.
 */
import { message } from '../../translations';

// A name that ends in a division (`taxDeclaration_kel`) is that division's variant; `getLabel` picks one.

export const accountFunnel = {
  applicationStatusTitle: message('accountFunnel.applicationStatusTitle'),
  applicationIraStatusTitle: message('accountFunnel.applicationIraStatusTitle'),
  warningUnderReview: message('accountFunnel.warningUnderReview'),
  errorNotEligible: message('accountFunnel.errorNotEligible'),
  step: message('step'),
};

/**
 * `getLabel(cfdFunnel, 'taxDeclaration')` chooses between `taxDeclaration` and
 * `taxDeclaration_kel`. Keys without a variant, such as `cfdDeniedBody`, are read directly, so
 * adding a variant also means changing the place that reads them.
 */
export const cfdFunnel = {
  yourCFDApplicationStatus: message('cfdFunnel.yourCFDApplicationStatus'),
  yourCFDApplicationStatus_kel: message('cfdFunnel.yourCFDApplicationStatus_kel'),
  marketDataDeclaration: message('cfdFunnel.marketDataDeclaration'),
  taxDeclaration: message('cfdFunnel.taxDeclaration'),
  taxDeclaration_kel: message('cfdFunnel.taxDeclaration_kel'),
  tradingEnabled: message('cfdFunnel.tradingEnabled'),
  tradingEnabled_kel: message('cfdFunnel.tradingEnabled_kel'),
  cfdApprovedBold: message('cfdFunnel.cfdApprovedBold'),
  cfdApprovedBody: message('cfdFunnel.cfdApprovedBody'),
  cfdApprovedBody_kel: message('cfdFunnel.cfdApprovedBody_kel'),
  cfdDeniedBold: message('cfdFunnel.cfdDeniedBold'),
  cfdDeniedBody: message('cfdFunnel.cfdDeniedBody'),
  shareCfdNow: message('cfdFunnel.shareCfdNow'),
  shareCfdNow_kel: message('cfdFunnel.shareCfdNow_kel'),
};

/**
 * Key and id can differ: `contactUs` uses the id `error.contactUs`.
 */
export const funnelMessages = {
  processing: message('processing'),
  approved: message('approved'),
  denied: message('denied'),
  submittedApplication: message('submittedApplication'),
  awaitingApproval: message('awaitingApproval'),
  accepted: message('accepted'),
  yourCryptoApplicationStatus: message('yourCryptoApplicationStatus'),
  takesUpTo15Min: message('takesUpTo15Min'),
  iraApprovedBold: message('ira.iraFunnel.iraApprovedBold'),
  iraApprovedBody: message('ira.iraFunnel.iraApprovedBody'),
  contactUs: message('error.contactUs'),
};
