import { getServiceUrls } from '~/platform/environments';
import { CAREDESK } from './careDesk';
import { defaultCardProfiles, defaultPaths } from './settings';

const environmentOverrides = (globalThis as { _environment?: Record<string, unknown> })._environment;

/** Returns the default value, unless the host page has overridden it before the funding screens were loaded. */
const getEnvironmentValue = (name: string, value: string) =>
  (environmentOverrides?.[`FUNDING_ENV_${name}`] as string) || value;

const { publicSite } = getServiceUrls('production');

export const APP_ENV_HEADER = 'APP-ENV';
export const EVENT_NAME_PREFIX = 'FF';

// Paths of the funding pages
export const { baseUrl: BASE_URL, accountsPath: ACCOUNTS_PATH, cardProfilePath: CARD_PROFILE_PATH } = defaultPaths;
export { ERROR_PATH } from '~/page-kit';
export const DEPOSIT_PATH = '/deposit';
export const WITHDRAW_PATH = '/withdraw';
export const TRANSFER_PATH = '/transfer';
export const FUNDING_HISTORY_PATH = '/funding-history';

// Pages of the public website
export const TORVEK_DOMAIN = getEnvironmentValue('TORVEK_DOMAIN', publicSite);
export const DEMO_PATH = '/demo-account/funding';
export const REGISTER = '/openacct/#/suitability';
export const UPDATE_PERSONAL_INFORMATION_URL = '/client/update-your-details';
export const MORE_INFO_UNUSED_MARGIN = `${publicSite}/int-en/funds/interest-on-idle-balances/`;

export const ABOUT_PLAID_URL = `${publicSite}/bank-link`;
export { CAREDESK };
export const CUSTOMER_SERVICE_PHONE = '+1 555 0100 200';
export const HELP_URL = `mailto:${CAREDESK}`;

export const ALLOWED_BANK_DOCUMENTS_EXTENSIONS = ['pdf', 'bmp', 'gif', 'jpe', 'jpeg', 'jpg', 'png', 'tif', 'tiff'];
export const MAX_BANK_DOCUMENT_FILE_SIZE = 10 * 1024 * 1024;
export const MAX_DUPLICATED_CARD_PROFILES = defaultCardProfiles.maxDuplicatedProfiles;

export const CURRENCY_CONVERSION_QUOTE_INTERVAL = 5000;
export const DEFAULT_INPUT_DEBOUNCE_TIME = 400;
export const FUNDING_HISTORY_PAGE_SIZE = 10;
