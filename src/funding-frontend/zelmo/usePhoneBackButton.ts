import { useHostType } from '~/page-kit';
import { useBackButton } from '../flow/useBackButton';

/**
 * In the app, makes the phone's back button return to the previous step. In the portal, the browser's back button
 * returns to the previous page.
 */
export const usePhoneBackButton = (goBack: () => void) => useBackButton(goBack, useHostType() === 'phone' ? 1 : 0);
