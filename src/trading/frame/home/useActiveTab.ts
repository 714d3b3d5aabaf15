import { useNavigationState, useRoute } from '@react-navigation/native';
import { type HomeTabParamList } from '../../screen-kit/navigation/routes';

/** The tab of the home that is open; before any has been, the first one will be. */
export function useActiveTab(): keyof HomeTabParamList {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => {
    const tabs = routes.find((route) => route.key === key)?.state;
    return (tabs?.routes[tabs.index ?? 0]?.name ?? 'Instruments') as keyof HomeTabParamList;
  });
}
