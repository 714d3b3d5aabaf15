import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { IconName, useLocale } from '~/design-system';
import { type HomeTabParamList } from '../navigation/routes';
import { Disabled } from './Disabled';
import { Header } from './Header';
import { HomeWrapper } from './HomeWrapper';
import { Settings } from '../settings/Settings';
import { tabIcon, tabLayout, useTabOptions } from './tabOptions';

const Tab = createBottomTabNavigator<Omit<HomeTabParamList, 'Labs'>>();

/** The home of a disabled account: nothing but the settings works. */
export function HomeDisabled() {
  const { lang } = useLocale();
  return (
    <HomeWrapper header={Header}>
      <Tab.Navigator initialRouteName="Instruments" screenOptions={useTabOptions()} screenLayout={tabLayout}>
        <Tab.Screen
          name="Instruments"
          component={Disabled}
          options={{ title: lang('instruments'), tabBarIcon: tabIcon(IconName.Instruments) }}
        />
        <Tab.Screen
          name="Portfolio"
          component={Disabled}
          options={{ title: lang('portfolio'), tabBarIcon: tabIcon(IconName.Portfolio) }}
        />
        <Tab.Screen
          name="Settings"
          component={Settings}
          options={{ title: lang('more'), tabBarIcon: tabIcon(IconName.More) }}
        />
      </Tab.Navigator>
    </HomeWrapper>
  );
}
