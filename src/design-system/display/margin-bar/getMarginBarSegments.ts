import { Margin } from './enumerations';

export interface MarginAmounts {
  marginUsed?: number;
  marginAvailable?: number;
  /** Margin that a new order would require. */
  marginRequired?: number;
  /** Overrides the calculated percentage, unless it is 0. */
  marginPercent?: number;
}

export interface MarginSegment {
  type: Margin;
  percentage: number;
}

export interface MarginBarSegments {
  used: MarginSegment;
  required?: MarginSegment;
  /** Filled part of the bar, as a percentage with two decimals. */
  percent: string;
}

/** Percentage of used margin at which the bar starts to warn of a closeout. */
const CLOSEOUT_PERCENT = 50;
const NOT_ENOUGH_MARGIN_PERCENT = 80;

/** Returns the margin bar's segments. If the order was refused, the bar is full. */
export function getMarginBarSegments(amounts: MarginAmounts, isOrderRefused = false): MarginBarSegments {
  const used = Math.max(amounts.marginUsed || 0, 0);
  const required = Math.max(amounts.marginRequired || 0, 0);
  const available = Number.isFinite(amounts.marginAvailable) ? Math.max(Number(amounts.marginAvailable), 0) : 100;
  const total = used + available;
  const share = (part: number) => (total > 0 ? (part / total) * 100 : 0);

  const usedPercentage = amounts.marginPercent || share(used);
  const requiredSegment = (): MarginSegment | undefined => {
    if (used + required > total || isOrderRefused)
      return { type: Margin.NotEnoughMargin, percentage: 100 - share(used) };
    if (required === 0) return undefined;
    const type = used + required < total / 2 ? Margin.Required : Margin.Closeout;
    return { type, percentage: share(required) };
  };
  const requiredMargin = requiredSegment();
  return {
    used: { type: getUsedMarginType(usedPercentage), percentage: usedPercentage },
    required: requiredMargin,
    percent: (amounts.marginPercent || usedPercentage + (requiredMargin?.percentage ?? 0)).toFixed(2),
  };
}

function getUsedMarginType(percentage: number) {
  if (percentage >= NOT_ENOUGH_MARGIN_PERCENT) return Margin.NotEnoughMargin;
  return percentage >= CLOSEOUT_PERCENT ? Margin.Closeout : Margin.Used;
}
