import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDismissHandler } from '~/design-system';

/** Closes the calling screen when the user presses Escape, as for sheets. */
export function useGoBackOnEscape() {
  const navigation = useNavigation();
  useDismissHandler(() => navigation.goBack(), useIsFocused());
}
