import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Stands for a screen whose code is on its way. There is no theme yet, nor any texts. */
export const Waiting = () => (
  <View style={styles.wait}>
    <ActivityIndicator aria-label="Loading" />
  </View>
);

const styles = StyleSheet.create({ wait: { flexGrow: 1, justifyContent: 'center' } });
