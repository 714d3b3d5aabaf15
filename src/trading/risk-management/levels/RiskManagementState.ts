import { type InputStatus, type TradingInputType } from '~/design-system';
import { type RiskManagementField } from '../../data/enumerations/trading';
import { type Levels } from '../../data/orders/buildOrderRequest';

export type LegName = keyof Levels<unknown>;

/** One of the inputs in which a level can be entered. */
export type RiskManagementInputState = {
  key: TradingInputType;
  precision: number;
  /** The number as plain text, not rounded. */
  value?: string;
  message?: string;
  status?: InputStatus;
};

/** A leg as the take-profit and stop-loss control shows it. */
export type RiskManagementSegmentState = {
  enabled: boolean;
  /** The input with the cursor. */
  lastModified?: TradingInputType;
  lastModifiedValue?: string;
} & Record<TradingInputType, RiskManagementInputState>;

export type RiskManagementLegState = {
  /** What was entered last, and in which unit: the other inputs follow from it. */
  value?: number;
  field?: RiskManagementField;
  enabled: boolean;
  activeField?: TradingInputType;
  segment: RiskManagementSegmentState;
};

export type RiskManagementState = Record<LegName, RiskManagementLegState> & {
  /** The panel is expanded. */
  riskManagementEnabled: boolean;
};

/** What the panel tells its screen. */
export type RiskManagementValidity = {
  takeProfitEnabled: boolean;
  stopLossEnabled: boolean;
  takeProfitPriceValue?: string;
  stopLossPriceValue?: string;
  /** Null while there is nothing to judge. */
  takeProfitPriceValid: boolean | null;
  stopLossPriceValid: boolean | null;
  /** The first leg that can't be sent, and why; without a message its price is missing. */
  levelError?: { leg: LegName; message?: string };
};
