/*
 * Connects navigating back to the dismiss handler, together with the screen's focus state.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDismissHandler } from '~/design-system';

export function useGoBackOnEscape() {
  const navigation = useNavigation();
  useDismissHandler(() => navigation.goBack(), useIsFocused());
}
