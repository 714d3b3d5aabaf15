import { type InputStatus, type TradingInputType } from '~/design-system';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

export type LegName = keyof Levels<unknown>;

export type RiskManagementInputState = {
  key: TradingInputType;
  precision: number;
  /** Unrounded number as a string. */
  value?: string;
  message?: string;
  status?: InputStatus;
};

/** Take profit or stop loss as displayed by `OrderRiskManagement`. */
export type RiskManagementSegmentState = {
  enabled: boolean;
  /** Most recently focused input. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
} & Record<TradingInputType, RiskManagementInputState>;

export type RiskManagementLegState = {
  /** Most recently entered value, in the unit given by `field`. The other inputs are calculated from it. */
  value?: number;
  field?: RiskManagementField;
  enabled: boolean;
  activeField?: TradingInputType;
  segment: RiskManagementSegmentState;
};

export type RiskManagementState = Record<LegName, RiskManagementLegState> & {
  /** Whether the editor is switched on. */
  riskManagementEnabled: boolean;
};

/** State of the take profit and stop loss, as reported to the screen that contains the panel. */
export type RiskManagementValidity = {
  takeProfitEnabled: boolean;
  stopLossEnabled: boolean;
  takeProfitPriceValue?: string;
  stopLossPriceValue?: string;
  /** `null` during a calculation or if there is nothing to validate. */
  takeProfitPriceValid: boolean | null;
  stopLossPriceValid: boolean | null;
  /** First level that can't be sent, with the reason. If there is no message, its price is missing. */
  levelError?: { leg: LegName; message?: string };
};
