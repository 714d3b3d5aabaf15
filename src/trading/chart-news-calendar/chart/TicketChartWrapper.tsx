import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '~/design-system';

/** The place of the chart in a ticket. It is there from the start, so that the form below never jumps. */
export const TicketChartWrapper = ({ children }: { children: ReactNode }) => (
  <>
    <View style={styles.frame}>{children}</View>
    <Divider />
  </>
);

const styles = StyleSheet.create({ frame: { width: '100%', height: 200 } });
