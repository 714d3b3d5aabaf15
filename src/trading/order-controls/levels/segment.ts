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

/** A level in one unit, for example in pips or as a price. */
export type RiskManagementInputState = {
  /** Decimal number as a string. */
  value?: string;
  precision?: number;
  /** Translated error message. */
  message?: string;
  status?: InputStatus;
};

/** Take profit or stop loss as shown to the user. */
export type RiskManagementSegmentState = {
  enabled: boolean;
  /** Field that received the focus last. */
  lastModified?: TradingInputType;
  stopLossType?: StopLossType;
} & Partial<Record<TradingInputType, RiskManagementInputState>>;

/** Change that the user has made to a take profit or stop loss. */
export type SegmentChange = {
  enabled?: boolean;
  /** Field that has received the focus, and its value at that time. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
  dirty?: true;
} & Partial<Record<TradingInputType, string | undefined>>;

export type LevelFieldDescriptor = {
  type: TradingInputType;
  label: string;
  precision: number;
  showTrailingZeros: boolean;
  /** Whether the field is disabled for both levels, even if they are enabled. */
  disabled: boolean;
};
