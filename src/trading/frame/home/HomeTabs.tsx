import { type ComponentType } from 'react';
import { type TabName, type TabTitles } from './TabBar';
import { Tab } from './TabNavigator';

type Props = { screens: Partial<Record<TabName, ComponentType>>; titles?: TabTitles };

/** The tabs of a home, in this order: those for which it is given a screen. It opens with the first. */
export const HomeTabs = ({ screens, titles }: Props) => (
  <Tab.Navigator titles={titles}>
    {Object.entries(screens).map(
      ([name, screen]) => screen && <Tab.Screen key={name} name={name} component={screen} />,
    )}
  </Tab.Navigator>
);
