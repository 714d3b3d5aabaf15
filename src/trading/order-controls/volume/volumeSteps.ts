import { roundForDisplay } from '../../data/calculations/decimal';
import { roundStep } from '../../data/calculations/orderUtilities';

const FALLBACK_VOLUME_STEP = 0.01;
/** Volumes that differ by less than this are treated as equal. */
export const VOLUME_COMPARE_EPS = 1e-8;

const getFirstPositive = (...values: number[]) => values.find((value) => value > 0) ?? FALLBACK_VOLUME_STEP;

export const getEffectiveStep = (volumeStep: number, minVolume: number): number =>
  getFirstPositive(volumeStep, minVolume);

/** Returns the minimum volume shown in the placeholder of an empty field. */
export const getHintFloorVolume = (minVolume: number, effectiveStep: number): number =>
  getFirstPositive(minVolume, effectiveStep);

type Step = {
  disabled: boolean;
  deltaSign: 1 | -1;
  value: number | undefined;
  effectiveStep: number;
  minVolume: number;
  maxVolume: number;
  precision: number;
  compareEpsilon?: number;
};

/** Returns the volume after plus or minus is pressed. Pressing minus at the minimum clears the field. */
export function applyVolumeDelta({
  disabled,
  deltaSign,
  value,
  effectiveStep,
  minVolume,
  maxVolume,
  precision,
  compareEpsilon = VOLUME_COMPARE_EPS,
}: Step): { mutate: boolean; next?: number } {
  if (disabled) return { mutate: false };
  if (value === undefined) {
    return deltaSign > 0 && minVolume > 0 ? { mutate: true, next: Math.min(minVolume, maxVolume) } : { mutate: false };
  }
  const moved = roundStep(value + deltaSign * effectiveStep, effectiveStep);
  if (deltaSign < 0) {
    if (value < minVolume + compareEpsilon) return { mutate: true };
    return { mutate: true, next: roundForDisplay(Math.max(moved, minVolume), precision) };
  }
  const next = Math.min(moved, maxVolume);
  return next <= maxVolume + compareEpsilon
    ? { mutate: true, next: roundForDisplay(next, precision) }
    : { mutate: false };
}

type StepperState = {
  disabled: boolean;
  value: number | undefined;
  minVolume: number;
  maxVolume: number;
  isHint: boolean;
  compareEpsilon?: number;
};

export function getStepperDisabledFlags({
  disabled,
  value,
  minVolume,
  maxVolume,
  isHint,
  compareEpsilon = VOLUME_COMPARE_EPS,
}: StepperState) {
  const isAtMaximum = value !== undefined && value >= maxVolume - compareEpsilon;
  return {
    minusDisabled: disabled || isHint,
    plusDisabled: disabled || maxVolume < minVolume || (isHint ? minVolume <= 0 : isAtMaximum),
  };
}

/** Limits a typed volume to the maximum and rounds it. Returns `undefined` if the volume isn't positive. */
export function sanitizeVolumeInput(
  value: number | undefined,
  maxVolume: number,
  precision: number,
): number | undefined {
  if (value === undefined || !(value > 0)) return undefined;
  return roundForDisplay(Math.min(value, maxVolume), precision);
}
