import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { IconName, useLocale } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { contents } from '../navigation/contents';
import { type HomeTabParamList } from '../navigation/routes';
import { Header } from './Header';
import { HomeWrapper } from './HomeWrapper';
import { Instruments } from './Instruments';
import { Portfolio } from '../portfolio/Portfolio';
import { Settings } from '../settings/Settings';
import { tabIcon, tabLayout, useTabOptions } from './tabOptions';

const Tab = createBottomTabNavigator<HomeTabParamList>();

/** The first screen of a margin account. */
export function Home() {
  const { lang } = useLocale();
  const isCurrentHome = useFlag('currentHome');
  const hasLabs = useFlag('currentDesign');
  return (
    <HomeWrapper header={Header}>
      <Tab.Navigator initialRouteName="Instruments" screenOptions={useTabOptions()} screenLayout={tabLayout}>
        <Tab.Screen
          name="Instruments"
          component={isCurrentHome ? Instruments : contents.VintageInstruments}
          options={{ title: lang('instruments'), tabBarIcon: tabIcon(IconName.Instruments) }}
        />
        <Tab.Screen
          name="Portfolio"
          component={Portfolio}
          options={{ title: lang('portfolio'), tabBarIcon: tabIcon(IconName.Portfolio) }}
        />
        {hasLabs && (
          <Tab.Screen
            name="Labs"
            component={contents.LabsListScreen}
            options={{ title: lang('labs'), tabBarIcon: tabIcon(IconName.Tools) }}
          />
        )}
        <Tab.Screen
          name="Settings"
          component={Settings}
          options={{ title: lang('more'), tabBarIcon: tabIcon(IconName.More) }}
        />
      </Tab.Navigator>
    </HomeWrapper>
  );
}
