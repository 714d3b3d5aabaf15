import { useDebounce } from '../common/useDebounce';

/** Of which rows the live figures are asked for: those on the screen, once they have stayed the same for so long. */
export function useDebouncedKeys(keys: readonly string[], settleMs: number): string[] | undefined {
  const wanted = keys.join();
  const settled = useDebounce(wanted, settleMs);
  // The first ones needn't wait.
  const seen = settled || wanted;
  return seen ? seen.split(',') : undefined;
}
