import { TORVEK_DOMAIN, UPDATE_PERSONAL_INFORMATION_URL } from '../../core/settings/constants';

/** Where users tell of their finances, which the deposit limit follows. */
export const PERSONAL_INFORMATION_URL = TORVEK_DOMAIN + UPDATE_PERSONAL_INFORMATION_URL;
