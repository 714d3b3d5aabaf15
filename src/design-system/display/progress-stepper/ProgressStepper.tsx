import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis } from '../../foundations/theme/grid';
import { type ProgressStepperDirection } from './enumerations';
import { ProgressStepperStep, type ProgressStepperItem } from './ProgressStepperStep';

export interface ProgressStepperProps {
  steps: readonly ProgressStepperItem[];
  direction: ProgressStepperDirection;
  /** Width of the descriptions in a vertical stepper, in pixels. */
  maxWidth?: number;
  testID?: string;
}

/** Numbered steps connected by lines, in a row or a column. */
export function ProgressStepper({ steps, direction, maxWidth, testID = 'progress-stepper' }: ProgressStepperProps) {
  const [stepWidth, setStepWidth] = useState(0);
  return (
    <View
      testID={testID}
      onLayout={({ nativeEvent }) => {
        if (stepWidth === 0 && steps.length > 0) setStepWidth(nativeEvent.layout.width / steps.length);
      }}
      style={[styles.stepper, styles[direction]]}
    >
      {steps.map((step, index) => (
        <ProgressStepperStep
          // Steps have no ID, so the index is the key.
          key={index}
          {...step}
          direction={direction}
          index={index}
          isLastChild={index === steps.length - 1}
          stepWidth={stepWidth}
          maxWidth={maxWidth}
          testID={`${testID}-step`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { justifyContent: 'space-between', paddingBottom: 3.5 * GridBasis },
  horizontal: { flexDirection: 'row', width: '100%', gap: 1.5 * GridBasis },
  vertical: { height: '100%', gap: GridBasis },
});
