import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { useTheme } from '../../foundations/theme/useTheme';
import { ThemeZone } from '../../foundations/theme/zones';
import { ProgressBarStepStatus } from './ProgressBarStepStatus';
import { StepProgress } from './StepProgress';

export interface ProgressBarStep {
  label?: string;
  status: ProgressBarStepStatus;
  /** Completed part of the step, as a percentage. */
  progress?: number;
}

const labelStyles = {
  [ProgressBarStepStatus.Default]: { weight: TextWeight.Regular, variant: TextVariant.Tertiary },
  [ProgressBarStepStatus.Active]: { weight: TextWeight.SemiBold, variant: TextVariant.Primary },
  [ProgressBarStepStatus.Done]: { weight: TextWeight.SemiBold, variant: TextVariant.Success },
};

/**
 * Progress bar for a flow with several steps. If there isn't enough space for all labels, only the next step's label is
 * displayed.
 */
export function ProgressBar({ steps }: { steps: readonly ProgressBarStep[] }) {
  const { zone } = useTheme();
  const { lang } = useLocale();
  const isNarrow = zone.layout.width <= ThemeZone.sizes.medium;
  const next = isNarrow ? getNextStep(steps)?.label : undefined;
  return (
    <View style={styles.bar}>
      <View style={styles.steps}>
        {steps.map(({ label, status, progress }, index) => (
          // Steps have no ID, so the index is the key.
          <View key={index} style={styles.step}>
            {!isNarrow && !!label && (
              <Text
                {...labelStyles[status]}
                size={TextSize.size14}
                lineHeight={1.46154}
                numberOfLines={1}
                ellipsizeMode="tail"
                testID="progressbar-step-label"
              >
                {label}
              </Text>
            )}
            <StepProgress status={status} progress={progress} />
          </View>
        ))}
      </View>
      {!!next && (
        <Text
          size={TextSize.size12}
          variant={TextVariant.Tertiary}
          align={TextAlign.Right}
          lineHeight={1.333}
          testID="progressbar-nextstep-label"
        >
          {`${lang('next_step')}: ${next}`}
        </Text>
      )}
    </View>
  );
}

/** Returns the step after the active one or, if none is active, the first unfinished step. */
function getNextStep(steps: readonly ProgressBarStep[]) {
  if (steps.length < 2) return undefined;
  const active = steps.findIndex(({ status }) => status === ProgressBarStepStatus.Active);
  return active >= 0 ? steps[active + 1] : steps.find(({ status }) => status !== ProgressBarStepStatus.Done);
}

const styles = StyleSheet.create({
  bar: { width: '100%', gap: 0.5 * GridBasis },
  steps: { flexDirection: 'row', alignItems: 'flex-end', width: '100%', gap: 0.5 * GridBasis },
  step: { flex: 1, gap: 0.75 * GridBasis },
});
