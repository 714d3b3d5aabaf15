import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '~/design-system';

/** Reserves space for a ticket's chart, so that the form below doesn't move when the chart appears. */
export const TicketChartWrapper = ({ children }: { children: ReactNode }) => (
  <>
    <View style={styles.frame}>{children}</View>
    <Divider />
  </>
);

const styles = StyleSheet.create({ frame: { width: '100%', height: 200 } });
