/*
 * Frames the funding history as a wide hub page and imports its code separately through a lazy
 * component, with a large centred spinner as the placeholder.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner, SpinnerSize } from '~/design-system/funding';
import { lazyComponent } from '~/platform/lazyComponent';
import { HubPage } from '../../flow/HubPage';

type Props = {
  /** Called after a fatal error. If omitted, the error page opens. */
  onCriticalError?: (code?: unknown) => void;
};

export const HubFundingHistory = ({ onCriticalError }: Props) => (
  <HubPage maxWidth={1248} messages="inline" onCriticalError={onCriticalError}>
    <FundingHistory />
  </HubPage>
);

const HistorySpinner = () => (
  <View style={styles.waiting}>
    <Spinner size={SpinnerSize.Large} />
  </View>
);

/**
 * Must stay below HistorySpinner, which is read as soon as this line runs. HubFundingHistory may
 * stand above, because it reads this constant only when rendering.
 */
const FundingHistory = lazyComponent(
  async () => (await import('../history/FundingHistory')).FundingHistory,
  HistorySpinner,
);

const styles = StyleSheet.create({ waiting: { alignItems: 'center', paddingTop: 112 } });
