import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { DEFAULT_INSTRUMENT_PRECISION, type OrderType, type Side, TradingInputType, useLocale } from '~/design-system';
import { useAccount } from '../data/account/AccountProvider';
import { useAccountBalance } from '../data/account/accountUpdateStore';
import { FALLBACK_PIP_LOCATION } from '../data/calculations/pips';
import { type InstrumentDetails } from '../data/instruments/InstrumentDetails';
import { type Levels } from '../data/orders/buildOrderRequest';
import { OrderRiskManagement, type OrderRiskManagementHandle } from '../order-controls/levels/OrderRiskManagement';
import { createLevelEditor, type SettleLevelsOptions } from './levels/createLevelEditor';
import { inputTypeByField } from './levels/fields';
import { type LevelEngine, type LevelOrderInput } from './levels/LevelEngine';
import { marginLevelEngine } from './levels/marginLevelEngine';
import { type ExistingLevels } from './levels/riskManagementReducer';
import { type RiskManagementLegState, type RiskManagementValidity } from './levels/RiskManagementState';
import { getRiskManagementValidity } from './levels/getRiskManagementValidity';

export type RiskManagementHandle = {
  /**
   * Finishes calculating the take profit and stop loss, and returns the prices to send. Call this before opening a
   * confirmation. Returns `undefined` if a price is invalid, and focuses its input, which shows the error. Also returns
   * `undefined` if the engine doesn't respond.
   */
  settle(options?: SettleLevelsOptions): Promise<Levels<number> | undefined>;
};

export type RiskManagementProps = ExistingLevels & {
  ref?: Ref<RiskManagementHandle>;
  instrument: Pick<InstrumentDetails, 'id' | 'pipLocation' | 'displayPrecision' | 'contractSize' | 'profitCurrency'>;
  /** Undefined for an open trade. */
  orderType?: OrderType;
  side: Side;
  /** A pending order's entry price, or a trade's opening price. */
  price?: number;
  /** In lots. */
  quantity: number;
  /** Whether the editor is switched on. Otherwise, orders have no take profit and stop loss. */
  enabled: boolean;
  setRiskManagementEnabled: (isEnabled: boolean) => void;
  onValidationChange: (validity: RiskManagementValidity) => void;
  /** Called when the user focuses or edits a level, or switches the editor on or off. */
  onEdit?: () => void;
  /** Defaults to `marginLevelEngine`. */
  engine?: LevelEngine;
};

/** Take profit and stop loss editor, shared by order tickets and the screens for modifying orders and trades. */
export function RiskManagement({
  ref,
  instrument,
  orderType,
  side,
  price,
  quantity,
  takeProfit,
  stopLoss,
  enabled,
  setRiskManagementEnabled,
  onValidationChange,
  onEdit,
  engine = marginLevelEngine,
}: RiskManagementProps) {
  const { lang } = useLocale();
  const { currency } = useAccount();
  const balance = useAccountBalance();
  const order: LevelOrderInput = {
    instrument: instrument.id,
    pipLocation: instrument.pipLocation ?? FALLBACK_PIP_LOCATION,
    contractSize: instrument.contractSize || 1,
    profitCurrency: instrument.profitCurrency,
    orderType,
    side,
    price,
    quantity,
    balance,
    currency,
  };
  const [editor] = useState(() =>
    createLevelEditor({
      engine,
      order,
      lang,
      displayPrecision: instrument.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION,
      existing: { takeProfit, stopLoss },
    }),
  );
  const { levels, isPending } = useStore(editor.store);

  // Runs after each render, because the editor itself checks whether anything has changed.
  useEffect(() => editor.update({ order, lang, existing: { takeProfit, stopLoss } }));
  useEffect(() => editor.setEnabled(enabled), [editor, enabled]);
  useEffect(() => editor.start(), [editor]);
  const { takeProfit: profitLeg, stopLoss: lossLeg } = levels;
  const report = useEffectEvent(onValidationChange);
  const lastError = useRef<RiskManagementValidity['levelError']>(undefined);
  useEffect(() => {
    const validity = getRiskManagementValidity(
      { takeProfit: profitLeg, stopLoss: lossLeg },
      isPending,
      lastError.current,
    );
    lastError.current = validity.levelError;
    report(validity);
  }, [profitLeg, lossLeg, isPending]);
  const control = useRef<OrderRiskManagementHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      settle: async (options) => {
        const prices = await editor.settle(options);
        if (!prices) {
          const { takeProfitPriceValid, stopLossPriceValid } = getRiskManagementValidity(
            editor.store.getState().levels,
          );
          const invalidLeg = takeProfitPriceValid === false ? 'takeProfit' : stopLossPriceValid === false && 'stopLoss';
          if (invalidLeg) control.current?.focus(invalidLeg, TradingInputType.Price);
        }
        return prices;
      },
    }),
    [editor],
  );

  /** Returns a level's props, with only the inputs that the engine supports. */
  const getLegProps = ({ segment, enabled: isOn, activeField }: RiskManagementLegState) => ({
    ...Object.fromEntries(engine.fields.map((field) => [inputTypeByField[field], segment[inputTypeByField[field]]])),
    enabled: isOn,
    lastModified: activeField,
  });
  return (
    <OrderRiskManagement
      ref={control}
      expanded={levels.riskManagementEnabled}
      takeProfit={getLegProps(profitLeg)}
      stopLoss={getLegProps(lossLeg)}
      currency={currency}
      symbolName={instrument.id}
      onChange={(leg) => (change) => {
        onEdit?.();
        editor.change(leg, change);
      }}
      onFieldBlur={editor.leaveField}
      onExpandedChange={(isEnabled) => {
        onEdit?.();
        editor.setEnabled(isEnabled);
        setRiskManagementEnabled(isEnabled);
      }}
    />
  );
}
