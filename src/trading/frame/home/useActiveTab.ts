import { useNavigationState, useRoute } from '@react-navigation/native';
import { type HomeTabParamList } from '../../screen-kit/navigation/routes';

/** Returns the home screen's selected tab. Defaults to the instruments tab until the tabs have rendered. */
export function useActiveTab(): keyof HomeTabParamList {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => {
    const tabs = routes.find((route) => route.key === key)?.state;
    return (tabs?.routes[tabs.index ?? 0]?.name ?? 'Instruments') as keyof HomeTabParamList;
  });
}
