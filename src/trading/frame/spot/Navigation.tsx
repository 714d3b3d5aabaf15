/*
 * Defines the stack of screens for a spot account. The route name Home stays the same for disabled
 * accounts and only its component changes, so code that resets the stack to Home works for both.
 * The order screens and the chart are registered only for enabled accounts, so navigating to them
 * has no effect in a disabled one. `PortfolioUpdateManager` sits beside the navigator, so it stays
 * mounted whichever screen is on top, for disabled accounts as well.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type SpotStackParamList } from '../../screen-kit/navigation/routes';
import { FullScreenChart } from '../navigation/FullScreenChart';
import { screenLayout } from '../navigation/screenLayout';
import { defaultRouteOptions, fullScreenRouteOptions, sheetRouteOptions } from '../navigation/stackOptions';
import { PortfolioUpdateManager } from '../portfolio/PortfolioUpdateManager';
import { ModalDrawer } from '../sheets/ModalDrawer';
import { Home, HomeDisabled } from './Home';
import { ModifyOrder, ModifyRiskManagement, Ticket } from './orderScreens';

/**
 * Created once, outside the component. Creating it during render would give new component types
 * each time and remount every screen.
 */
const Stack = createNativeStackNavigator<SpotStackParamList>();

/** Not animated, so that the screen appears to replace the portfolio in place. */
const fullScreenWithoutAnimation = { ...fullScreenRouteOptions, animation: 'none' } as const;

/** Screens for spot accounts. Disabled accounts only have the home screen and the sheets. */
export const Navigation = ({ isDisabled }: { isDisabled: boolean }) => (
  <>
    <Stack.Navigator screenLayout={screenLayout} screenOptions={defaultRouteOptions}>
      <Stack.Screen name="Home" component={isDisabled ? HomeDisabled : Home} />
      <Stack.Screen name="ModalDrawer" component={ModalDrawer} options={sheetRouteOptions} />
      {!isDisabled && (
        <>
          <Stack.Screen name="Ticket" component={Ticket} options={fullScreenRouteOptions} />
          <Stack.Screen
            name="FullScreenChart"
            component={FullScreenChart}
            options={{ ...fullScreenRouteOptions, orientation: 'all' }}
          />
          <Stack.Screen name="ModifyOrder" component={ModifyOrder} options={fullScreenWithoutAnimation} />
          <Stack.Screen
            name="ModifyRiskManagement"
            component={ModifyRiskManagement}
            options={fullScreenWithoutAnimation}
          />
        </>
      )}
    </Stack.Navigator>
    <PortfolioUpdateManager />
  </>
);
