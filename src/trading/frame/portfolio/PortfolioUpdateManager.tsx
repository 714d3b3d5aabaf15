import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { ToastSeverity } from '~/design-system';
import { usePortfolioUpdate } from '../../data/portfolio/usePortfolioUpdate';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';

/** Follows what happens to the account's orders and trades: lists are read again, and a notice tells of it. */
export function PortfolioUpdateManager() {
  const showToast = useGlobalToasts();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  usePortfolioUpdate(
    (message, { severity, onPress }) => showToast(message, { severity: ToastSeverity[severity], onPress }),
    {
      // This stands outside the account's stack, and a route is only found downwards when its whole way is named.
      navigate: (screen, params) =>
        navigation.navigate('Account', { screen: 'Home', pop: true, params: { screen, params } }),
    },
  );
  return null;
}
