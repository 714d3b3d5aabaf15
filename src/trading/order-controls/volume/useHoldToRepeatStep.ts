import { useEffect, useState } from 'react';
import { type Cancel, runAfter } from '~/platform/clock';
import { useLatest } from '../../screen-kit/useLatest';

export const HOLD_BEFORE_REPEAT_MS = 480;
export const REPEAT_STEP_MS = 90;
export const REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS = 1000;
export const REPEAT_STEP_MS_ACCEL_STAGE_1 = 60;
export const REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS = 2500;
export const REPEAT_STEP_MS_ACCEL_STAGE_2 = 40;

/** The pause to the next step, after so many milliseconds of repeating. */
export function getRepeatStepMsForHold(elapsedMs: number): number {
  if (elapsedMs >= REPEAT_STEP_ACCEL_STAGE_2_AFTER_MS) return REPEAT_STEP_MS_ACCEL_STAGE_2;
  return elapsedMs >= REPEAT_STEP_ACCEL_STAGE_1_AFTER_MS ? REPEAT_STEP_MS_ACCEL_STAGE_1 : REPEAT_STEP_MS;
}

type StepDirection = 1 | -1;
/** Tells whether anything changed. */
type StepBy = (sign: StepDirection) => boolean;

/** One hold at a time: pressing one stepper ends a hold on the other. */
function createHoldToRepeat() {
  let cancel: Cancel | undefined;
  let hasStepped = false;
  const end = () => {
    cancel?.();
    cancel = undefined;
  };
  // At a limit the stepper goes dead under the finger, and nobody may hear then that it lifts.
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
    /** A hold has done its steps by the time the finger lifts. */
    press(step: () => boolean) {
      if (!hasStepped) step();
      // A screen reader presses without touching first.
      hasStepped = false;
    },
  };
}

/** A tap on a stepper is one step; a hold repeats it, faster and faster. */
export function useHoldToRepeatStep(stepBy: StepBy) {
  const [hold] = useState(createHoldToRepeat);
  // A step begins at the value that is shown by then, not at that of the moment in which the hold began.
  const latest = useLatest(stepBy);
  useEffect(() => hold.end, [hold]);
  return {
    onPressInStep: (sign: StepDirection) => () => hold.begin(() => latest.current(sign)),
    onPressOutStep: hold.end,
    onPressStep: (sign: StepDirection) => () => hold.press(() => latest.current(sign)),
  };
}
