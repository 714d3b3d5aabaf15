import { useDepositConfig } from '../DepositConfig';

/**
 * Returns functions for leaving a step that may run in the app's web view. They also update the app's copy of the
 * deposit.
 */
export function useDepositStepNavigation() {
  const { onUpdate, reset, isHalvixWebMode } = useDepositConfig();
  return {
    sendAction: onUpdate,
    goBack: () => onUpdate({ type: 'GO_BACK' }),
    restart: () => (isHalvixWebMode ? reset() : onUpdate({ type: 'RESET' })),
    /** Whether the navigation bar of the app already has a back button. */
    isBarAbove: isHalvixWebMode,
  };
}
