import { type ComponentType } from 'react';
import { type TabName } from './TabBar';
import { Tab } from './TabNavigator';

/** The tabs of a home, in this order: those for which it is given a screen. It opens with the first. */
export const HomeTabs = ({ screens }: { screens: Partial<Record<TabName, ComponentType>> }) => (
  <Tab.Navigator>
    {Object.entries(screens).map(
      ([name, screen]) => screen && <Tab.Screen key={name} name={name} component={screen} />,
    )}
  </Tab.Navigator>
);
