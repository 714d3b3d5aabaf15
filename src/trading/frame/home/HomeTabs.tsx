import { type ComponentType } from 'react';
import { type TabName, type TabTitles } from './TabBar';
import { Tab } from './TabNavigator';

type Props = { screens: Partial<Record<TabName, ComponentType>>; titles?: TabTitles };

/**
 * Tabs of the home screen, in the order of `screens`. Starts with the first one. Tabs without a screen are left out.
 */
export const HomeTabs = ({ screens, titles }: Props) => (
  <Tab.Navigator titles={titles}>
    {Object.entries(screens).map(
      ([name, screen]) => screen && <Tab.Screen key={name} name={name} component={screen} />,
    )}
  </Tab.Navigator>
);
