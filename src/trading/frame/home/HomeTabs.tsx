import { type ComponentType } from 'react';
import { type TabName, type TabTitles } from './TabBar';
import { Tab } from './TabNavigator';

type Props = { screens: Partial<Record<TabName, ComponentType>>; titles?: TabTitles };

/**
 * Home screen tabs, in the order of `screens`. The first tab is selected initially. Tabs without a screen are omitted.
 */
export const HomeTabs = ({ screens, titles }: Props) => (
  <Tab.Navigator titles={titles}>
    {Object.entries(screens).map(
      ([name, screen]) => screen && <Tab.Screen key={name} name={name} component={screen} />,
    )}
  </Tab.Navigator>
);
