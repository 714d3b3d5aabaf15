import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDismissHandler } from '~/design-system';

/** Escape leads back from the calling screen, as it does from a sheet. */
export function useGoBackOnEscape() {
  const navigation = useNavigation();
  useDismissHandler(() => navigation.goBack(), useIsFocused());
}
