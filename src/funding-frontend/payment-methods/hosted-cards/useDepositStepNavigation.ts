import { useDepositConfig } from '../DepositConfig';

/** Returns functions for leaving a step. In the app's web view, they also update the app's copy of the deposit. */
export function useDepositStepNavigation() {
  const { onUpdate, reset, isHalvixWebMode } = useDepositConfig();
  return {
    sendAction: onUpdate,
    goBack: () => onUpdate({ type: 'GO_BACK' }),
    restart: () => (isHalvixWebMode ? reset() : onUpdate({ type: 'RESET' })),
    /** Whether the app's navigation bar already has a back button. */
    hasAppBackButton: isHalvixWebMode,
  };
}
