import { browser } from '~/platform/browser';
import { TORVEK_DOMAIN } from '../settings/constants';

// Redirects for users who have to accept agreements or verify their email address before continuing.

export const redirectToAgreementsPage = () =>
  browser.replacePage(`${TORVEK_DOMAIN}/openacct/#/client-details/agreements?next=/`);

export const redirectToVerifyEmailPage = () => browser.replacePage(`${TORVEK_DOMAIN}/client/verify-email`);
