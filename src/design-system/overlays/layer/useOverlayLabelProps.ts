import { useId } from 'react';
import { Platform, type ViewProps } from 'react-native';

/** Returns an overlay's accessible name: the given label or, if there is none, its content. */
export function useOverlayLabelProps(label?: string): ViewProps {
  const id = useId();
  if (label || Platform.OS !== 'web') return { 'aria-label': label };
  return { id, 'aria-labelledby': id };
}
