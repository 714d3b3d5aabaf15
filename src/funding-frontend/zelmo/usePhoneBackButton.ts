import { useHostType } from '~/page-kit';
import { useBackButton } from '../flow/useBackButton';

/**
 * In the app, the phone's back button returns to the previous step, like the back button of the step. In the portal,
 * the browser's back button returns to the previous page.
 */
export const usePhoneBackButton = (goBack: () => void) => useBackButton(goBack, useHostType() === 'phone' ? 1 : 0);
