import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize, SpinnerVariant } from '~/design-system/funding';
import { useHostType } from '~/page-kit';

export function LoadingPage() {
  const variant = useHostType() === 'phone' ? SpinnerVariant.Dot : SpinnerVariant.Circle;
  return (
    <View style={styles.page}>
      <Spinner size={SpinnerSize.Large} variant={variant} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', minHeight: 160, alignItems: 'center', justifyContent: 'center' },
});
