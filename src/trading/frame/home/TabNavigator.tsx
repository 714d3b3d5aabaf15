import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type HomeTabEvents } from '../../screen-kit/navigation/routes';
import { TabBar, type TabName, type TabTitles } from './TabBar';
import { TabScene } from './TabScene';

/** These tabs are prerendered, because users often switch between them and their lists are slow to render. */
const prerenderedTabs = new Set(['Instruments', 'Portfolio']);

/** Shows the selected tab above the tab bar. See docs/decisions/home-tabs.md. */
function TabNavigator({ titles, children }: { titles?: TabTitles; children: ReactNode }) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    HomeTabEvents
  >(TabRouter, { children });

  const selectTab = (name: TabName) => {
    const { routes } = navigation.getState();
    navigation.emit({ type: 'tabPress', target: routes.find((route) => route.name === name)?.key });
    navigation.navigate(name);
  };
  const names = state.routeNames as TabName[];
  return (
    <NavigationContent>
      <View style={styles.scenes}>
        {state.routes.map(({ key, name }, index) => (
          <TabScene key={key} isSelected={index === state.index} shouldPrerender={prerenderedTabs.has(name)}>
            {descriptors[key]?.render()}
          </TabScene>
        ))}
      </View>
      <TabBar names={names} selected={names[state.index]} titles={titles} onPress={selectTab} />
    </NavigationContent>
  );
}

export const Tab = createNavigatorFactory(TabNavigator)();

const styles = StyleSheet.create({ scenes: { flex: 1 } });
