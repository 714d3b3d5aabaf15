import { type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useNavigationState } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { Icon, type IconName, useTheme } from '~/design-system';

export const tabIcon =
  (name: IconName) =>
  ({ color }: { color: string }) => <Icon name={name} size={26} color={color} />;

/** How the tabs of every home look. */
export function useTabOptions(): BottomTabNavigationOptions {
  const { colors } = useTheme();
  return {
    headerShown: false,
    tabBarActiveTintColor: colors.interactivePrimary,
    tabBarStyle: { borderTopWidth: 0 },
    tabBarItemStyle: { borderTopWidth: 0 },
  };
}

type LayoutProps = { route: { key: string }; children: ReactNode };

/**
 * A tab ends when another one is chosen and starts afresh when it is next opened. A ticket or sheet above the home
 * leaves it as it is, so "focused" would be the wrong question.
 */
function TabLayout({ route, children }: LayoutProps) {
  const isChosen = useNavigationState(({ routes, index }) => routes[index]?.key === route.key);
  return isChosen ? children : null;
}

export const tabLayout = ({ route, children }: LayoutProps) => <TabLayout route={route}>{children}</TabLayout>;
