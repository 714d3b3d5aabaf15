import { useEffect, useState } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';

export const HOLD_BEFORE_REPEAT_MS = 480;
export const REPEAT_STEP_MS = 90;
export const REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS = 1000;
export const REPEAT_STEP_MS_ACCEL_STAGE_1 = 60;
export const REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS = 2500;
export const REPEAT_STEP_MS_ACCEL_STAGE_2 = 40;

/** Returns the delay before the next step. It gets shorter the longer the steps have been repeated. */
export function getRepeatStepMsForHold(elapsedMs: number): number {
  if (elapsedMs >= REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS) return REPEAT_STEP_MS_ACCEL_STAGE_2;
  return elapsedMs >= REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS ? REPEAT_STEP_MS_ACCEL_STAGE_1 : REPEAT_STEP_MS;
}

type StepDirection = 1 | -1;
/** Returns whether the value has changed. */
type StepBy = (sign: StepDirection) => boolean;

/** Handles one held button at a time. Pressing one button releases the other. */
function createHoldToRepeat() {
  let cancel: Cancel | undefined;
  let hasStepped = false;
  const end = () => {
    cancel?.();
    cancel = undefined;
  };
  // Stops at a limit, because the button is then disabled and may not report that the finger has been lifted.
  const repeat = (step: () => boolean, elapsed: number) => {
    const pause = getRepeatStepMsForHold(elapsed);
    cancel = runAfter(pause, () => {
      if (step()) repeat(step, elapsed + pause);
    });
  };
  return {
    end,
    begin(step: () => boolean) {
      end();
      hasStepped = false;
      cancel = runAfter(HOLD_BEFORE_REPEAT_MS, () => {
        hasStepped = true;
        if (step()) repeat(step, 0);
      });
    },
    /** Does nothing after a hold, because its steps have already been made. */
    press(step: () => boolean) {
      if (!hasStepped) step();
      // Screen readers press the button without touching it first, so `begin` doesn't reset this.
      hasStepped = false;
    },
  };
}

/**
 * Returns handlers for plus and minus buttons. A tap makes one step, and holding the button repeats it faster and
 * faster.
 */
export function useHoldToRepeatStep(stepBy: StepBy) {
  const [hold] = useState(createHoldToRepeat);
  // Each step starts from the current value, not from the value when the hold began.
  const latest = useLatest(stepBy);
  useEffect(() => hold.end, [hold]);
  return {
    onPressInStep: (sign: StepDirection) => () => hold.begin(() => latest.current(sign)),
    onPressOutStep: hold.end,
    onPressStep: (sign: StepDirection) => () => hold.press(() => latest.current(sign)),
  };
}
