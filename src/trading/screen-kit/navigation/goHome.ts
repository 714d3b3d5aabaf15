import { type HomeTabParamList, type MarginNavigation } from './routes';

/** Returns to the home that is there, with everything above it closed, and turns it to one of its tabs. */
export const goHome = <Tab extends keyof HomeTabParamList>(
  navigation: Pick<MarginNavigation, 'navigate'>,
  screen: Tab,
  params?: HomeTabParamList[Tab],
) => navigation.navigate('Home', { screen, params } as never, { pop: true });
