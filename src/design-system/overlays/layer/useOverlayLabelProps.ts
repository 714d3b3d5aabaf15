import { useId } from 'react';
import { Platform, type ViewProps } from 'react-native';

/** An overlay's name for screen readers: the given one, else its content. */
export function useOverlayLabelProps(label?: string): ViewProps {
  const id = useId();
  if (label || Platform.OS !== 'web') return { 'aria-label': label };
  return { id, 'aria-labelledby': id };
}
