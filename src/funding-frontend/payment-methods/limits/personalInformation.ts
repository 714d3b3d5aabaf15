import { TORVEK_DOMAIN, UPDATE_PERSONAL_INFORMATION_URL } from '../../core/settings/constants';

/** Page for updating the user's financial details, on which the deposit limit depends. */
export const PERSONAL_INFORMATION_URL = TORVEK_DOMAIN + UPDATE_PERSONAL_INFORMATION_URL;
