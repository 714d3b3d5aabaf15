import { useIsFocused } from '@react-navigation/native';
import { useDebounce } from '../common/useDebounce';

/** Of which rows the live figures are asked for: those on the screen in use, once they have stayed the same for so long. */
export function useSeenKeys(keys: readonly string[], settleMs: number): string[] | undefined {
  const isFocused = useIsFocused();
  const wanted = keys.join();
  const settled = useDebounce(wanted, settleMs);
  // The first ones needn't wait.
  const seen = settled || wanted;
  return isFocused && seen ? seen.split(',') : undefined;
}
