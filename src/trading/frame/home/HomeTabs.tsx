import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type ComponentType } from 'react';
import { Icon, IconName, type TextKey, useLocale, useTheme } from '~/design-system';
import { useColumnInset } from '../device/Column';
import { useSafeArea } from '../device/useSafeArea';
import { type HomeTabParamList } from '../navigation/routes';
import { TabsView, type TabsViewProps } from './TabsView';

type TabName = keyof HomeTabParamList;

const Tab = createBottomTabNavigator<HomeTabParamList>();

const tabs: { name: TabName; title: TextKey; icon: IconName }[] = [
  { name: 'Instruments', title: 'instruments', icon: IconName.Instruments },
  { name: 'Portfolio', title: 'portfolio', icon: IconName.Portfolio },
  { name: 'Labs', title: 'labs', icon: IconName.Tools },
  { name: 'Settings', title: 'more', icon: IconName.More },
];

/** The tabs of a home: those for which it is given a screen. */
export function HomeTabs({ screens }: { screens: Partial<Record<TabName, ComponentType>> }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { bottom } = useSafeArea();
  const inset = useColumnInset();
  return (
    <Tab.Navigator
      initialRouteName="Instruments"
      layout={tabsLayout}
      screenOptions={{
        tabBarActiveTintColor: colors.interactivePrimary,
        tabBarInactiveTintColor: colors.fontSecondary,
        tabBarLabelPosition: 'below-icon',
        tabBarLabelStyle: { fontSize: 11, lineHeight: 14 },
        // Without a home bar below them, the titles need room of their own.
        tabBarStyle: { height: 54 + Math.max(bottom, 4), paddingHorizontal: inset, borderTopWidth: 0 },
      }}
    >
      {tabs.map(({ name, title, icon }) => {
        const screen = screens[name];
        return (
          screen && (
            <Tab.Screen
              key={name}
              name={name}
              component={screen}
              options={{ title: lang(title), tabBarIcon: tabIcon(icon) }}
            />
          )
        );
      })}
    </Tab.Navigator>
  );
}

const tabIcon =
  (name: IconName) =>
  ({ color }: { color: string }) => <Icon name={name} size={26} color={color} />;

/** The navigator hands its layout what it hands its bar, but its types don't say so. */
const tabsLayout = (props: object) => <TabsView {...(props as TabsViewProps)} />;
