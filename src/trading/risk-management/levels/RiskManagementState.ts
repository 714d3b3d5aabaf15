import { type InputStatus, type TradingInputType } from '~/design-system';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

export type LegName = keyof Levels<unknown>;

/** State of an input for a level. */
export type RiskManagementInputState = {
  key: TradingInputType;
  precision: number;
  /** Number as a string, without rounding. */
  value?: string;
  message?: string;
  status?: InputStatus;
};

/** State of a take profit or stop loss as shown by `OrderRiskManagement`. */
export type RiskManagementSegmentState = {
  enabled: boolean;
  /** Input that received the focus last. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
} & Record<TradingInputType, RiskManagementInputState>;

export type RiskManagementLegState = {
  /** Value that the user entered last, in the unit of `field`. The other inputs are calculated from it. */
  value?: number;
  field?: RiskManagementField;
  enabled: boolean;
  activeField?: TradingInputType;
  segment: RiskManagementSegmentState;
};

export type RiskManagementState = Record<LegName, RiskManagementLegState> & {
  /** Whether the panel is expanded. */
  riskManagementEnabled: boolean;
};

/** State of the levels that the panel reports to its screen. */
export type RiskManagementValidity = {
  takeProfitEnabled: boolean;
  stopLossEnabled: boolean;
  takeProfitPriceValue?: string;
  stopLossPriceValue?: string;
  /** `null` during a calculation, or if there is nothing to validate. */
  takeProfitPriceValid: boolean | null;
  stopLossPriceValid: boolean | null;
  /** First level that can't be sent, and why. If there is no message, its price is missing. */
  levelError?: { leg: LegName; message?: string };
};
