import { StyleSheet } from 'react-native';
import { GridBasis, Text, TextSize, TextWeight } from '~/design-system';

export const PageTitle = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={1} size={TextSize.size28} weight={TextWeight.Medium} style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ title: { marginBottom: 3 * GridBasis } });
