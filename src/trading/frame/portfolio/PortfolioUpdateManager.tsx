import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { ToastSeverity } from '~/design-system';
import { usePortfolioUpdate } from '../../data/portfolio/usePortfolioUpdate';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';

/** Reloads the portfolio lists and shows toasts when the account's orders or trades change. */
export function PortfolioUpdateManager() {
  const showToast = useGlobalToasts();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  usePortfolioUpdate(
    (message, { severity, onPress }) => showToast(message, { severity: ToastSeverity[severity], onPress }),
    {
      // This component is outside the account's stack, so it has to specify the full path to nested routes.
      navigate: (screen, params) =>
        navigation.navigate('Account', { screen: 'Home', pop: true, params: { screen, params } }),
    },
  );
  return null;
}
