import { browser } from '~/platform/browser';
import { TORVEK_DOMAIN } from '../settings/constants';

// Where a browser's user is sent who may not go on before they have done something there.

export const redirectToAgreementsPage = () =>
  browser.replacePage(`${TORVEK_DOMAIN}/openacct/#/client-details/agreements?next=/`);

export const redirectToVerifyEmailPage = () => browser.replacePage(`${TORVEK_DOMAIN}/client/verify-email`);
