import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize } from '~/design-system/funding';
import { HubPage } from '../../flow/HubPage';

const FundingHistory = lazy(async () => ({ default: (await import('../history/FundingHistory')).FundingHistory }));

type Props = {
  /** Without it, a failure that ends the page leads to the error page. */
  onCriticalError?: (code?: unknown) => void;
};

/** The funding history of the portal. */
export const HubFundingHistory = ({ onCriticalError }: Props) => (
  <HubPage maxWidth={1248} messages="inline" onCriticalError={onCriticalError}>
    <Suspense fallback={<Waiting />}>
      <FundingHistory />
    </Suspense>
  </HubPage>
);

const Waiting = () => (
  <View style={styles.waiting}>
    <Spinner size={SpinnerSize.Large} />
  </View>
);

const styles = StyleSheet.create({ waiting: { alignItems: 'center', paddingTop: 112 } });
