/*
 * Draws the parts of a progress indicator: a circle for each state a step can be in, and the label
 * that belongs to it. The components hold no state; the caller picks the circle and passes the
 * number and text. Theme colours are added inline because they come from a hook, while sizes are
 * in the shared stylesheet.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Icon, IconName, IconSize, useTheme } from '~/design-system/hub';
import { TextArea, useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { textStyles } from './textStyles';

const { accountFunnel } = hubMessages;

/** Step label, placed below the circle, or next to it in narrow windows. */
export function StepLabel({ stepNumber, label }: { stepNumber: number; label: string }) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  // The label comes first in the markup and so stands above the step number. `labelBeside`
  // reverses the column, which puts the number on top in narrow windows.
  return (
    <View style={isSmallOrLess ? styles.labelBeside : styles.labelBelow}>
      <TextArea style={styles.label} textStyle={isSmallOrLess ? textStyles.stepLabelSmall : textStyles.stepLabel}>
        {label}
      </TextArea>
      <TextArea textStyle={textStyles.stepNumber}>{lang(accountFunnel.step, { stepNumber })}</TextArea>
    </View>
  );
}

/**
 * An inactive step is an outlined ring. An active one is a filled disc of 26 centred in a frame of
 * 36, which leaves 5 free on each side.
 */
export function ProgressStep({ active, stepNumber }: { active: boolean; stepNumber: number }) {
  const { colors } = useTheme();
  if (!active)
    return (
      <View style={[styles.ring, { borderColor: colors.borderPrimary }]}>
        <TextArea textStyle={textStyles.notActiveNumber}>{stepNumber}</TextArea>
      </View>
    );
  return (
    <View style={styles.activeFrame}>
      <View style={[styles.activeDisc, { backgroundColor: colors.borderTertiary }]}>
        <TextArea textStyle={textStyles.number}>{stepNumber}</TextArea>
      </View>
    </View>
  );
}

export function ApprovedStep() {
  const { colors } = useTheme();
  return (
    <View style={[styles.approved, { backgroundColor: colors.backgroundSuccessSupport }]}>
      <Icon name={IconName.Checkmark} size={IconSize.Small} color={colors.fontSuccessOnSupport} />
    </View>
  );
}

export function DeniedStep() {
  const { colors } = useTheme();
  return (
    <View style={[styles.denied, { backgroundColor: colors.backgroundErrorSupport }]}>
      <Icon name={IconName.Close} size={IconSize.Small} color={colors.fontErrorOnSupport} />
    </View>
  );
}

/**
 * The radius of 50 exceeds half of every size used here, so the shape is a full circle.
 */
const getCircleStyle = (size: number, marginHorizontal = 0) =>
  ({
    width: size,
    height: size,
    marginHorizontal,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

/**
 * The margins even out the widths: `ring` and `approved` take 28 + 2 × 4 = 36, the same as
 * `activeFrame`, so a step doesn't shift its neighbours when it becomes active or approved.
 * `labelBelow` is positioned absolutely, so its width of 180 doesn't push the circles apart.
 */
const styles = StyleSheet.create({
  labelBelow: { position: 'absolute', top: 50, width: 180, alignItems: 'center' },
  labelBeside: { flex: 1, flexDirection: 'column-reverse', alignItems: 'flex-start', marginLeft: 24 },
  label: { marginBottom: 4 },
  ring: { ...getCircleStyle(28, 4), borderWidth: 1 },
  activeFrame: getCircleStyle(36),
  activeDisc: getCircleStyle(26),
  approved: getCircleStyle(28, 4),
  denied: getCircleStyle(24, 5),
});
