import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, useTheme } from '~/design-system';
import { flat } from '../live/flat';

/** The card without the space around it. */
export const CARD_HEIGHT = 72;

type Props = { icon?: ReactNode; name: ReactNode; prices: ReactNode; children?: ReactNode; testID?: string };

/** The card of an instrument: its icon, its name with today's change, and its prices. */
export function RowFrame({ icon, name, prices, children, testID }: Props) {
  const { backgroundPrimary } = useTheme().colors;
  return (
    <View testID={testID} style={[styles.card, flat, { backgroundColor: backgroundPrimary }]}>
      {icon && <View style={styles.icon}>{icon}</View>}
      {name}
      <View style={styles.prices}>{prices}</View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', height: CARD_HEIGHT, padding: GridBasis, borderRadius: 4 },
  icon: { marginRight: 12, ...flat },
  prices: { width: 190, ...flat },
});
