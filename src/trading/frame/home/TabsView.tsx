import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useSafeArea } from '../device/useSafeArea';
import { TabScene } from './TabScene';

/** A trader goes back and forth between these, and their rows take long to draw. */
const drawnAhead = new Set(['Instruments', 'Portfolio']);

export type TabsViewProps = Omit<BottomTabBarProps, 'insets'>;

/** The scenes above their bar. In place of the navigator's own view, which keeps every visited tab as it was left. */
export function TabsView({ state, descriptors, navigation }: TabsViewProps) {
  const insets = useSafeArea();
  return (
    <View style={styles.fill}>
      <View style={styles.fill}>
        {state.routes.map(({ key, name }, place) => (
          <TabScene key={key} isChosen={place === state.index} isDrawnAhead={drawnAhead.has(name)}>
            {descriptors[key]?.render()}
          </TabScene>
        ))}
      </View>
      <BottomTabBar state={state} descriptors={descriptors} navigation={navigation} insets={insets} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
