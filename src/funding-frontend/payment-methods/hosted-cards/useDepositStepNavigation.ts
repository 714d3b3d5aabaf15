import { useDepositConfig } from '../DepositConfig';

/** The ways out of a step that may run in the app's web view: the app's copy of the deposit follows. */
export function useDepositStepNavigation() {
  const { onUpdate, reset, isHalvixWebMode } = useDepositConfig();
  return {
    sendAction: onUpdate,
    goBack: () => onUpdate({ type: 'GO_BACK' }),
    restart: () => (isHalvixWebMode ? reset() : onUpdate({ type: 'RESET' })),
    /** The app's bar leads back by itself. */
    isBarAbove: isHalvixWebMode,
  };
}
