import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDismissal } from '~/design-system';

/** Escape leads back from the calling screen, as it does from a sheet. */
export function useEscape() {
  const navigation = useNavigation();
  useDismissal(() => navigation.goBack(), useIsFocused());
}
