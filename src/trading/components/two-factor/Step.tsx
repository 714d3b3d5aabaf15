/*
 * Renders one numbered instruction with a circle on the left and the text on the right. Optional
 * links follow below the text in a wrapping row, separated by bars.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system';

/**
 * The text doubles as the React key, so it must be unique within a step.
 */
export type StepLink = { text: string; onLinkPress: () => void };

type Props = { stepNumber: number; stepText: string; links?: readonly StepLink[] };

/**
 * Links default to an empty list, so the length check works without a test for undefined. A bar
 * precedes every link but the first: two links get one bar.
 */
export function Step({ stepNumber, stepText, links = [] }: Props) {
  const { backgroundInfo } = useTheme().colors;
  return (
    <View style={styles.step}>
      <View style={[styles.number, { backgroundColor: backgroundInfo }]}>
        <Text size={TextSize.size13} weight={TextWeight.Medium}>
          {stepNumber}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text size={TextSize.size13}>{stepText}</Text>
        {links.length > 0 && (
          <View style={styles.links}>
            {links.map(({ text, onLinkPress }, index) => (
              <Fragment key={text}>
                {index > 0 && <Text size={TextSize.size13}>{' | '}</Text>}
                <Text role="link" size={TextSize.size13} variant={TextVariant.Info} onPress={onLinkPress}>
                  {text}
                </Text>
              </Fragment>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Half of this is the corner radius, 14 for 28, which turns the square into a circle.
 */
const CIRCLE_SIZE = 28;

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: 1.5 * GridBasis, marginBottom: 12 },
  number: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, minWidth: 0 },
  links: { flexDirection: 'row', flexWrap: 'wrap' },
});
