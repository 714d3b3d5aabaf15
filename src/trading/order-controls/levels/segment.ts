import { type InputStatus, type TradingInputType } from '~/design-system';

export enum OrderRiskManagementSegmentType {
  TakeProfit = 'takeProfit',
  StopLoss = 'stopLoss',
}

export enum StopLossType {
  Normal = 'normal',
  Guaranteed = 'guaranteed',
  Trailing = 'trailing',
}

/** Take profit or stop loss in a single unit, for example in pips or as a price. */
export type RiskManagementInputState = {
  /** Decimal number as a string. */
  value?: string;
  precision?: number;
  /** Translated error message. */
  message?: string;
  status?: InputStatus;
};

export type RiskManagementSegmentState = {
  enabled: boolean;
  /** Most recently focused field. */
  lastModified?: TradingInputType;
  stopLossType?: StopLossType;
} & Partial<Record<TradingInputType, RiskManagementInputState>>;

export type SegmentChange = {
  enabled?: boolean;
  /** Most recently focused field, and its value at that time. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
  dirty?: true;
} & Partial<Record<TradingInputType, string | undefined>>;

export type LevelFieldDescriptor = {
  type: TradingInputType;
  label: string;
  precision: number;
  showTrailingZeros: boolean;
  /** Whether the field is disabled for both take profit and stop loss, even if they are enabled. */
  disabled: boolean;
};
