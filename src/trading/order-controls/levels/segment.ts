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

/** One way of giving a level. */
export type RiskManagementInputState = {
  /** Decimal text. */
  value?: string;
  precision?: number;
  /** What is wrong with the value, in the user's language. */
  message?: string;
  status?: InputStatus;
};

/** One leg as it is shown. */
export type RiskManagementSegmentState = {
  enabled: boolean;
  /** The field that the others follow. */
  lastModified?: TradingInputType;
  stopLossType?: StopLossType;
} & Partial<Record<TradingInputType, RiskManagementInputState>>;

/** What the user did with a leg. */
export type SegmentChange = {
  enabled?: boolean;
  /** The field that was entered, with the value it had. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
  dirty?: true;
} & Partial<Record<TradingInputType, string | undefined>>;

export type LevelFieldDescriptor = {
  type: TradingInputType;
  label: string;
  precision: number;
  showTrailingZeros: boolean;
  /** In both legs, whatever their state. */
  disabled: boolean;
};
