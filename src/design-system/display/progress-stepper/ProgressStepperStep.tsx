/*
 * Renders one step of a stepper: a circle with a number or icon, its labels and the line to the
 * next step. The state selects colours and text styles from a table, and the direction selects the
 * layout. The labels are positioned absolutely, so they don't affect the size of the circle's
 * container, and the lines can run from circle to circle. In a row, the parent measures the width
 * for the labels and passes it in, so the first render has to work without it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextAlign, TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { ProgressStepperDirection, ProgressStepperState } from './enumerations';

export interface ProgressStepperItem {
  title: string;
  state: ProgressStepperState;
  /** Displayed below the title. */
  badge?: ReactNode;
  description?: string;
}

interface ProgressStepperStepProps extends ProgressStepperItem {
  direction: ProgressStepperDirection;
  index: number;
  isLastChild: boolean;
  /** Width available for the step, in pixels. 0 until it has been measured. */
  stepWidth: number;
  /**
   * Applies only to the description of a vertical step.
   */
  maxWidth?: number;
  testID: string;
}

interface StepStyle {
  fill: ColorRole;
  /** Displayed instead of the step number. */
  icon?: { name: IconName; color: ColorRole };
  /**
   * Used only if there is no icon, although each state has to define it.
   */
  number: { weight: TextWeight; variant: TextVariant };
  title: { weight: TextWeight; variant: TextVariant };
  description: { weight: TextWeight; variant: TextVariant };
}

const plainText = { weight: TextWeight.Regular, variant: TextVariant.Secondary };
const strongText = { weight: TextWeight.SemiBold, variant: TextVariant.Primary };

/**
 * Finished and failed steps replace their number with an icon, so these states can be told apart
 * without relying on colour.
 */
const stepStyles: Record<ProgressStepperState, StepStyle> = {
  [ProgressStepperState.Default]: { fill: 'fieldPrimary', number: plainText, title: plainText, description: plainText },
  [ProgressStepperState.Active]: {
    fill: 'interactiveDarkInversed',
    number: { weight: TextWeight.Bold, variant: TextVariant.LightInversed },
    title: strongText,
    description: plainText,
  },
  [ProgressStepperState.Done]: {
    fill: 'interactiveSuccess',
    icon: { name: IconName.Checkmark, color: 'iconDark' },
    number: plainText,
    title: strongText,
    description: { weight: TextWeight.SemiBold, variant: TextVariant.Success },
  },
  [ProgressStepperState.Error]: {
    fill: 'backgroundErrorSupport',
    icon: { name: IconName.AlertError, color: 'fontErrorOnSupport' },
    number: plainText,
    title: strongText,
    description: { weight: TextWeight.Regular, variant: TextVariant.Error },
  },
};

export function ProgressStepperStep({
  title,
  state,
  badge,
  description,
  direction,
  index,
  isLastChild,
  stepWidth,
  maxWidth,
  testID,
}: ProgressStepperStepProps) {
  const { colors } = useTheme();
  // A state without an entry in the table looks like a default step.
  const stepStyle = stepStyles[state] ?? stepStyles.default;
  const isHorizontal = direction === ProgressStepperDirection.Horizontal;
  const isFirstChild = index === 0;
  // A single step is both first and last. The first position is checked before the last one here
  // and below, so its labels start at the left.
  const align = isFirstChild ? TextAlign.Left : isLastChild ? TextAlign.Right : TextAlign.Center;

  // Labels in the middle extend to both sides of their circle, but those at the ends only extend
  // inwards, so they get half the width. With a `stepWidth` of 100, a middle label reaches 50
  // pixels to each side and an end label is 50 pixels wide. Before the measurement, the width is
  // undefined and the content determines it, as a width of 0 would squash the text.
  const width = stepWidth === 0 ? undefined : isFirstChild || isLastChild ? stepWidth / 2 : stepWidth;
  // In a column, a title on its own is centred vertically on the circle. With a badge or
  // description, the labels start near the top of the circle and grow downwards instead.
  const labelPosition = isHorizontal
    ? [
        styles.below,
        { width },
        isFirstChild ? styles.fromStart : isLastChild ? styles.fromEnd : getCentredTextStyle(width),
      ]
    : [styles.beside, badge || description ? styles.atTop : styles.inMiddle];

  // Each step except the last one grows, and its connector fills the space after the circle. The
  // last step stays as small as its circle, which therefore sits at the very end of the stepper.
  return (
    <View testID={testID} style={[isHorizontal && styles.horizontal, styles.step, !isLastChild && styles.growing]}>
      <View style={isHorizontal ? styles.horizontalHeader : styles.verticalHeader}>
        <View style={[styles.circle, { backgroundColor: colors[stepStyle.fill] }]}>
          {stepStyle.icon ? (
            <Icon name={stepStyle.icon.name} color={colors[stepStyle.icon.color]} />
          ) : (
            <Text {...stepStyle.number}>{index + 1}</Text>
          )}
        </View>
        <View style={[styles.labels, labelPosition]}>
          <Text {...stepStyle.title} size={TextSize.size14} lineHeight={1.42875} align={align}>
            {title}
          </Text>
          {!!badge && <View style={[styles.badge, !!description && styles.badgeAbove]}>{badge}</View>}
          {!!description && (
            <Text
              {...stepStyle.description}
              size={TextSize.size12}
              lineHeight={1.333}
              align={isHorizontal ? TextAlign.Center : TextAlign.Left}
              style={!isHorizontal && !!maxWidth && { width: maxWidth }}
            >
              {description}
            </Text>
          )}
        </View>
      </View>
      {!isLastChild && (
        <View
          testID={`${testID}-connector`}
          style={[
            styles.connector,
            isHorizontal ? styles.across : styles.down,
            { backgroundColor: colors.borderPrimary },
          ]}
        />
      )}
    </View>
  );
}

/**
 * The label offsets and the connector's position are derived from this diameter, so they follow
 * when it changes. For example, with a diameter of 28 and a text width of 100, `left` is (28 -
 * 100) / 2 = -36. The text then spans -36 to 64, and its centre is at 14, like that of the circle.
 */
const CIRCLE_DIAMETER = 3.5 * GridBasis;

/** Centres the text below the circle. */
const getCentredTextStyle = (width: number | undefined): ViewStyle =>
  width === undefined ? { alignItems: 'center' } : { alignItems: 'center', left: (CIRCLE_DIAMETER - width) / 2 };

/**
 * Because `labels` is absolute, long texts don't enlarge the step, and the surrounding layout has
 * to leave room for them. `down` moves the vertical line by half a diameter to place it below the
 * centre of the circle.
 */
const styles = StyleSheet.create({
  step: { gap: 1.5 * GridBasis },
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  growing: { flex: 1 },
  horizontalHeader: { alignItems: 'center' },
  verticalHeader: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: CIRCLE_DIAMETER,
    height: CIRCLE_DIAMETER,
    borderRadius: CIRCLE_DIAMETER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  labels: { position: 'absolute', gap: 0.25 * GridBasis },
  below: { top: CIRCLE_DIAMETER + GridBasis },
  fromStart: { left: 0, alignItems: 'flex-start' },
  fromEnd: { right: 0, alignItems: 'flex-end' },
  beside: { left: CIRCLE_DIAMETER + GridBasis, alignItems: 'flex-start' },
  atTop: { top: 0.4 * GridBasis },
  inMiddle: { top: 0, height: CIRCLE_DIAMETER, justifyContent: 'center' },
  badge: { marginTop: 0.5 * GridBasis },
  badgeAbove: { marginBottom: 0.5 * GridBasis },
  connector: { flexGrow: 1 },
  across: { height: 1 },
  down: { width: 1, marginLeft: CIRCLE_DIAMETER / 2 },
});
