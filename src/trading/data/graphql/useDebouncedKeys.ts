import { useDebounce } from '../common/useDebounce';

/** Returns the keys of the rows that need live values, debounced by `settleMs` milliseconds. */
export function useDebouncedKeys(keys: readonly string[], settleMs: number): string[] | undefined {
  const joinedKeys = keys.join();
  const debouncedKeys = useDebounce(joinedKeys, settleMs);
  // The first keys are used without a delay.
  const currentKeys = debouncedKeys || joinedKeys;
  return currentKeys ? currentKeys.split(',') : undefined;
}
