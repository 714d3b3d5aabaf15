import { Platform, type ViewProps } from 'react-native';
import { type KeyEvent } from './getKeyPressProps';

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** For radio buttons or tabs on the web: the arrow keys go on to the next one that can be chosen, and choose it. */
export const radioGroupKeyboardProps: ViewProps | undefined = Platform.select({
  web: {
    onKeyDown(event: KeyEvent) {
      const step = steps[event.key];
      // With these the arrows lead back and forth in the browser.
      if (!step || event.altKey || event.metaKey) return;
      const group = event.currentTarget as HTMLElement;
      const radios = [...group.querySelectorAll<HTMLElement>(':is([role=radio],[role=tab]):not([aria-disabled=true])')];
      const next = radios.at((radios.indexOf(event.target as HTMLElement) + step) % radios.length);
      event.preventDefault();
      next?.focus();
      next?.click();
    },
  } as ViewProps,
});

/** Tab stops once in such a group: at the chosen one, or else at the first that can be chosen. */
export function getRadioTabIndex(index: number, selected: number | undefined, areEnabled: readonly boolean[]) {
  if (Platform.OS !== 'web') return undefined;
  const focusableIndex = selected !== undefined && areEnabled[selected] ? selected : areEnabled.indexOf(true);
  return index === focusableIndex ? 0 : -1;
}
