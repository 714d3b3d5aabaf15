/*
 * Draws one step of a progress bar as one or two coloured parts side by side.
 */
import { StyleSheet, View } from 'react-native';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { ProgressBarStepStatus } from './ProgressBarStepStatus';

const statusColors: Record<ProgressBarStepStatus, ColorRole> = {
  [ProgressBarStepStatus.Default]: 'interactiveSecondary',
  [ProgressBarStepStatus.Active]: 'interactiveDarkInversed',
  [ProgressBarStepStatus.Done]: 'interactiveSuccess',
};

/**
 * Bar for a single step, filled up to `progress` percent. If `progress` is 0 or undefined, the whole bar has the status
 * colour.
 */
export function StepProgress({ progress, status }: { progress?: number; status: ProgressBarStepStatus }) {
  const { colors } = useTheme();
  // The widths are percentages of the segment. A status without a colour falls back to the default
  // one.
  const renderPart = (width: number, partStatus: ProgressBarStepStatus) => (
    <View
      style={[
        styles.part,
        { width: `${width}%`, backgroundColor: colors[statusColors[partStatus] ?? statusColors.default] },
      ]}
    />
  );
  // With a progress of 30, the bar has 30% in the active colour and 70% in the default colour,
  // whatever the status. Callers must keep the value between 0 and 100 for the parts to fill the
  // bar. The `!!` prevents a progress of 0 from being rendered as a bare number, which React
  // Native doesn't allow outside a text.
  return (
    <View style={styles.segment}>
      {progress ? renderPart(progress, ProgressBarStepStatus.Active) : renderPart(100, status)}
      {!!progress && renderPart(100 - progress, ProgressBarStepStatus.Default)}
    </View>
  );
}

const styles = StyleSheet.create({ segment: { flexDirection: 'row' }, part: { height: 5 } });
