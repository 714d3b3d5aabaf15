import { Platform, type ViewProps } from 'react-native';
import { type KeyEvent } from './getKeyPressProps';

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** In browsers, the arrow keys focus and select the next enabled radio button or tab. */
export const radioGroupKeyboardProps: ViewProps | undefined = Platform.select({
  web: {
    onKeyDown(event: KeyEvent) {
      const step = steps[event.key];
      // With these modifiers, the arrow keys are browser shortcuts for going back and forward.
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

/**
 * Returns the tab index for a radio button or tab. Each group has a single tab stop: the selected element or, if there
 * is none or it is disabled, the first enabled one.
 */
export function getRadioTabIndex(index: number, selected: number | undefined, areEnabled: readonly boolean[]) {
  if (Platform.OS !== 'web') return undefined;
  const focusableIndex = selected !== undefined && areEnabled[selected] ? selected : areEnabled.indexOf(true);
  return index === focusableIndex ? 0 : -1;
}
