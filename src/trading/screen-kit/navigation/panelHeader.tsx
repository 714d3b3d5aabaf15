import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, useTheme } from '~/design-system';
import { useSafeArea } from '../device/useSafeArea';
import { MenuButton } from './MenuButton';

/** Stands where a header is still to come: its name, and the button that opens the accounts. */
export function panelHeader<Props extends object = object>(name: string): ComponentType<Props> {
  return function PanelHeader() {
    const { colors } = useTheme();
    const { top } = useSafeArea();
    return (
      <View style={[styles.header, { paddingTop: top, backgroundColor: colors.backgroundPrimary }]}>
        <MenuButton />
        <Text>{name}</Text>
      </View>
    );
  };
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
});
