import { useDebounce } from '../common/useDebounce';

/** Of which rows the live figures are asked for: those on the screen, once they have stayed the same for so long. */
export function useDebouncedKeys(keys: readonly string[], settleMs: number): string[] | undefined {
  const joinedKeys = keys.join();
  const debouncedKeys = useDebounce(joinedKeys, settleMs);
  // The first ones needn't wait.
  const currentKeys = debouncedKeys || joinedKeys;
  return currentKeys ? currentKeys.split(',') : undefined;
}
