import { useNavigationState, useRoute } from '@react-navigation/native';
import { type HomeTabParamList } from '../../screen-kit/navigation/routes';

/** Returns the selected tab of the home screen. Until the tabs have been rendered, this is the instruments tab. */
export function useActiveTab(): keyof HomeTabParamList {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => {
    const tabs = routes.find((route) => route.key === key)?.state;
    return (tabs?.routes[tabs.index ?? 0]?.name ?? 'Instruments') as keyof HomeTabParamList;
  });
}
