/*
 * Draws an application's progress as three labelled steps joined by two coloured connectors. The
 * status selects a row of a lookup table, and the row is drawn in order after a first step that is
 * always approved. The labels come from the banner config and depend on the type of application.
 * Small screens stack the steps in a column, larger ones place them in a row.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { useTheme } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { type FunnelType, type ProcessStatus } from './FunnelStatus';
import { ApprovedStep, DeniedStep, ProgressStep, StepLabel } from './steps';
import { useFunnelBannerConfig } from './useFunnelBannerConfig';

/**
 * Both 'next' and 'active' are unfinished steps that show their number. They differ in the active
 * flag passed to the icon.
 */
type Step = 'next' | 'active' | 'approved' | 'denied';

/**
 * The values are names of theme colours, not colours themselves, so that connectors follow the
 * current theme.
 */
const connectorColors = {
  approved: 'backgroundSuccessSupport',
  // Matches the outline of upcoming steps, which is visible on all backgrounds.
  inProgress: 'borderPrimary',
  denied: 'backgroundErrorSupport',
} as const;
type Connector = keyof typeof connectorColors;

/** Connectors and steps that follow the first step. The first step is always complete. */
const stepsByStatus: Record<ProcessStatus, readonly [Connector, Step, Connector, Step]> = {
  APPROVED_FIRST_STEP: ['inProgress', 'next', 'inProgress', 'next'],
  PROCESSING: ['approved', 'active', 'inProgress', 'next'],
  PROCESSING_LAST_STEP: ['approved', 'approved', 'inProgress', 'active'],
  APPROVED: ['approved', 'approved', 'approved', 'approved'],
  DENIED: ['denied', 'denied', 'denied', 'denied'],
  DENIED_LAST_STEP: ['approved', 'approved', 'denied', 'denied'],
};

export function FunnelBar({ status, funnelType }: { status: ProcessStatus; funnelType: FunnelType }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const labels = useFunnelBannerConfig().getStepLabelsConfig(funnelType);
  // PROCESSING, for example, gives an approved connector, an active step 2, an in-progress
  // connector and an upcoming step 3. A status that is missing from the table yields an empty
  // list, so the checks below leave just the approved first step.
  const [firstConnector, second, secondConnector, third] = stepsByStatus[status] ?? [];

  // A plain function rather than a component, because a component defined during render would be
  // remounted on each render.
  const step = (stepNumber: 1 | 2 | 3, icon: ReactNode) => (
    <View style={isSmallOrLess ? styles.stepRow : styles.step}>
      {icon}
      <StepLabel stepNumber={stepNumber} label={lang(labels[stepNumber])} />
    </View>
  );
  // In a row the connector stretches to fill the space between two steps. In a column it has a
  // fixed height of 8.
  const connector = (state: Connector) => (
    <View style={[isSmallOrLess ? styles.down : styles.across, { backgroundColor: colors[connectorColors[state]] }]} />
  );
  return (
    <View style={isSmallOrLess ? styles.column : styles.row}>
      {step(1, <ApprovedStep />)}
      {firstConnector && connector(firstConnector)}
      {second && step(2, <StepIcon step={second} stepNumber={2} />)}
      {secondConnector && connector(secondConnector)}
      {third && step(3, <StepIcon step={third} stepNumber={3} />)}
    </View>
  );
}

/**
 * Handles the two final states first, so whatever reaches the last line is 'next' or 'active'.
 */
function StepIcon({ step, stepNumber }: { step: Step; stepNumber: number }) {
  if (step === 'approved') return <ApprovedStep />;
  if (step === 'denied') return <DeniedStep />;
  return <ProgressStep active={step === 'active'} stepNumber={stepNumber} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 96,
    paddingHorizontal: 64,
  },
  column: { justifyContent: 'center', alignItems: 'flex-start', marginBottom: 28 },
  // All steps have the height of the active step, which is the tallest, so that their labels are aligned.
  step: { height: 36, alignItems: 'center', justifyContent: 'center' },
  stepRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  across: { flex: 1, height: 4, marginHorizontal: 16 },
  down: { width: 4, height: 8, marginVertical: 4, marginLeft: 15, marginRight: 16 },
});
