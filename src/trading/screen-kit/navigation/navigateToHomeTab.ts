import { type HomeTabParamList, type SharedNavigation } from './routes';

/** Closes all screens above the home screen and switches to one of its tabs. */
export const navigateToHomeTab = <Tab extends keyof HomeTabParamList>(
  navigation: Pick<SharedNavigation, 'navigate'>,
  screen: Tab,
  params?: HomeTabParamList[Tab],
) => navigation.navigate('Home' as never, { screen, params } as never, { pop: true } as never);
