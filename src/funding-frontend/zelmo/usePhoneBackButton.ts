import { useHostType } from '~/page-kit';
import { useBackButton } from '../flow/useBackButton';

/** In the app the phone's back button leads back from a step, as the step's own does. In the portal it turns pages. */
export const usePhoneBackButton = (goBack: () => void) => useBackButton(goBack, useHostType() === 'phone' ? 1 : 0);
