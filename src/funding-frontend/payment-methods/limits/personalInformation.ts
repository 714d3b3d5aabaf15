import { TORVEK_DOMAIN, UPDATE_PERSONAL_INFORMATION_URL } from '../../core/settings/constants';

/** Page on which users update their financial details. The deposit limit depends on them. */
export const PERSONAL_INFORMATION_URL = TORVEK_DOMAIN + UPDATE_PERSONAL_INFORMATION_URL;
