import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageTitle } from './PageTitle';

/** Layout for the portal's own pages. */
export const PortalPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.page}>
    <PageTitle>{title}</PageTitle>
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { width: '100%', maxWidth: 1000 } });
