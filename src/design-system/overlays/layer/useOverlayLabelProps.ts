import { useId } from 'react';
import { Platform, type ViewProps } from 'react-native';

/** Returns the accessible name of an overlay: the given label, otherwise its content. */
export function useOverlayLabelProps(label?: string): ViewProps {
  const id = useId();
  if (label || Platform.OS !== 'web') return { 'aria-label': label };
  return { id, 'aria-labelledby': id };
}
