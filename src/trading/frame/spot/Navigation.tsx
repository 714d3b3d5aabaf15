import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type SpotStackParamList } from '../../screen-kit/navigation/routes';
import { FullScreenChart } from '../navigation/FullScreenChart';
import { screenLayout } from '../navigation/stacking';
import { everyRoute, fullScreen, sheet } from '../navigation/stackOptions';
import { PortfolioUpdateManager } from '../portfolio/PortfolioUpdateManager';
import { ModalDrawer } from '../sheets/ModalDrawer';
import { Home, HomeDisabled } from './Home';
import { ModifyOrder, ModifyRiskManagement, Ticket } from './routes';

const Stack = createNativeStackNavigator<SpotStackParamList>();

/** It covers the portfolio at once, as if that had turned into it. */
const unannounced = { ...fullScreen, animation: 'none' } as const;

/** The screens of a spot account. A disabled one has its home and the sheets, nothing that trades. */
export const Navigation = ({ isDisabled }: { isDisabled: boolean }) => (
  <>
    <Stack.Navigator screenLayout={screenLayout} screenOptions={everyRoute}>
      <Stack.Screen name="Home" component={isDisabled ? HomeDisabled : Home} />
      <Stack.Screen name="ModalDrawer" component={ModalDrawer} options={sheet} />
      {!isDisabled && (
        <>
          <Stack.Screen name="Ticket" component={Ticket} options={fullScreen} />
          <Stack.Screen
            name="FullScreenChart"
            component={FullScreenChart}
            options={{ ...fullScreen, orientation: 'all' }}
          />
          <Stack.Screen name="ModifyOrder" component={ModifyOrder} options={unannounced} />
          <Stack.Screen name="ModifyRiskManagement" component={ModifyRiskManagement} options={unannounced} />
        </>
      )}
    </Stack.Navigator>
    <PortfolioUpdateManager />
  </>
);
