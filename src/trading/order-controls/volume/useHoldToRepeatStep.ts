import { useEffect, useState } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';

export const HOLD_BEFORE_REPEAT_MS = 480;
export const REPEAT_STEP_MS = 90;
export const REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS = 1000;
export const REPEAT_STEP_MS_ACCEL_STAGE_1 = 60;
export const REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS = 2500;
export const REPEAT_STEP_MS_ACCEL_STAGE_2 = 40;

/** Returns the delay before the next step, in milliseconds. The longer the button is held, the shorter the delay. */
export function getRepeatStepMsForHold(elapsedMs: number): number {
  if (elapsedMs >= REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS) return REPEAT_STEP_MS_ACCEL_STAGE_2;
  return elapsedMs >= REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS ? REPEAT_STEP_MS_ACCEL_STAGE_1 : REPEAT_STEP_MS;
}

type StepDirection = 1 | -1;
/** Changes the value by one step. Returns whether the value has changed. */
type StepBy = (sign: StepDirection) => boolean;

/** Handles one held button at a time. Pressing another button releases the first. */
function createHoldToRepeat() {
  let cancel: Cancel | undefined;
  let hasStepped = false;
  const end = () => {
    cancel?.();
    cancel = undefined;
  };
  // Stops repeating once the value no longer changes, because the button is then disabled and may not report its
  // release.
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
    /** No-op after a hold, which has already changed the value. */
    press(step: () => boolean) {
      if (!hasStepped) step();
      // Reset here because screen readers press the button without calling `begin`.
      hasStepped = false;
    },
  };
}

/**
 * Returns handlers for plus and minus buttons. A tap makes one step. Holding a button repeats the step at increasing
 * speed.
 */
export function useHoldToRepeatStep(stepBy: StepBy) {
  const [hold] = useState(createHoldToRepeat);
  // Each step starts from the current value, not from the value at the start of the hold.
  const latest = useLatest(stepBy);
  useEffect(() => hold.end, [hold]);
  return {
    onPressInStep: (sign: StepDirection) => () => hold.begin(() => latest.current(sign)),
    onPressOutStep: hold.end,
    onPressStep: (sign: StepDirection) => () => hold.press(() => latest.current(sign)),
  };
}
