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
  /** Stands under the title. */
  badge?: ReactNode;
  description?: string;
}

interface StepProps extends ProgressStepperItem {
  direction: ProgressStepperDirection;
  index: number;
  isLastChild: boolean;
  /** The step's share of the width; 0 before it is measured. */
  stepWidth: number;
  maxWidth?: number;
  testID: string;
}

interface Look {
  fill: ColorRole;
  /** In place of the step's number. */
  icon?: { name: IconName; ink: ColorRole };
  number: { weight: TextWeight; variant: TextVariant };
  title: { weight: TextWeight; variant: TextVariant };
  description: { weight: TextWeight; variant: TextVariant };
}

const plain = { weight: TextWeight.Regular, variant: TextVariant.Secondary };
const strong = { weight: TextWeight.SemiBold, variant: TextVariant.Primary };

const looks: Record<ProgressStepperState, Look> = {
  [ProgressStepperState.Default]: { fill: 'fieldPrimary', number: plain, title: plain, description: plain },
  [ProgressStepperState.Active]: {
    fill: 'interactiveDarkInversed',
    number: { weight: TextWeight.Bold, variant: TextVariant.LightInversed },
    title: strong,
    description: plain,
  },
  [ProgressStepperState.Done]: {
    fill: 'interactiveSuccess',
    icon: { name: IconName.Checkmark, ink: 'iconDark' },
    number: plain,
    title: strong,
    description: { weight: TextWeight.SemiBold, variant: TextVariant.Success },
  },
  [ProgressStepperState.Error]: {
    fill: 'backgroundErrorSupport',
    icon: { name: IconName.AlertError, ink: 'fontErrorOnSupport' },
    number: plain,
    title: strong,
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
}: StepProps) {
  const { colors } = useTheme();
  const look = looks[state] ?? looks.default;
  const isHorizontal = direction === ProgressStepperDirection.Horizontal;
  const isFirstChild = index === 0;
  const align = isFirstChild ? TextAlign.Left : isLastChild ? TextAlign.Right : TextAlign.Center;

  const width = stepWidth === 0 ? undefined : isFirstChild || isLastChild ? stepWidth / 2 : stepWidth;
  const place = isHorizontal
    ? [styles.below, { width }, isFirstChild ? styles.fromStart : isLastChild ? styles.fromEnd : centred(width)]
    : [styles.beside, badge || description ? styles.atTop : styles.inMiddle];

  return (
    <View testID={testID} style={[isHorizontal && styles.horizontal, styles.step, !isLastChild && styles.growing]}>
      <View style={isHorizontal ? styles.horizontalHeader : styles.verticalHeader}>
        <View style={[styles.circle, { backgroundColor: colors[look.fill] }]}>
          {look.icon ? (
            <Icon name={look.icon.name} color={colors[look.icon.ink]} />
          ) : (
            <Text {...look.number}>{index + 1}</Text>
          )}
        </View>
        <View style={[styles.additions, place]}>
          <Text {...look.title} size={TextSize.size14} lineHeight={1.42875} align={align}>
            {title}
          </Text>
          {!!badge && <View style={[styles.badge, !!description && styles.badgeAbove]}>{badge}</View>}
          {!!description && (
            <Text
              {...look.description}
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

const DIAMETER = 3.5 * GridBasis;

/** Under the middle of the circle. */
const centred = (width: number | undefined): ViewStyle =>
  width === undefined ? { alignItems: 'center' } : { alignItems: 'center', left: (DIAMETER - width) / 2 };

const styles = StyleSheet.create({
  step: { gap: 1.5 * GridBasis },
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  growing: { flex: 1 },
  horizontalHeader: { alignItems: 'center' },
  verticalHeader: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  additions: { position: 'absolute', gap: 0.25 * GridBasis },
  below: { top: DIAMETER + GridBasis },
  fromStart: { left: 0, alignItems: 'flex-start' },
  fromEnd: { right: 0, alignItems: 'flex-end' },
  beside: { left: DIAMETER + GridBasis, alignItems: 'flex-start' },
  atTop: { top: 0.4 * GridBasis },
  inMiddle: { top: 0, height: DIAMETER, justifyContent: 'center' },
  badge: { marginTop: 0.5 * GridBasis },
  badgeAbove: { marginBottom: 0.5 * GridBasis },
  connector: { flexGrow: 1 },
  across: { height: 1 },
  down: { width: 1, marginLeft: DIAMETER / 2 },
});
