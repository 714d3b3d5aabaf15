import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  ButtonSize,
  ExpandPanel,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  TradingInputType,
  useLocale,
} from '~/design-system';
import { Cfds } from '../../data/enumerations/trading';
import { InfoButton } from '../InfoButton';
import { useInputRowFontScale } from '../input-row/useInputRowFontScale';
import { FIELD_GAP, FIELD_HEIGHT, HEADER_HEIGHT } from './levelFieldDimensions';
import { OrderRiskManagementSegment, type SegmentHandle } from './OrderRiskManagementSegment';
import {
  type LevelFieldDescriptor,
  OrderRiskManagementSegmentType,
  type RiskManagementSegmentState,
  type SegmentChange,
  StopLossType,
} from './segment';

export type OrderRiskManagementHandle = {
  /** Focuses an input. The take profit or stop loss that it belongs to must be enabled. */
  focus(segment: `${OrderRiskManagementSegmentType}`, input: TradingInputType): void;
};

type Props = {
  ref?: Ref<OrderRiskManagementHandle>;
  /** Whether the panel is expanded. Otherwise, the order or trade gets no take profit or stop loss. */
  expanded: boolean;
  onExpandedChange: (expanded: boolean) => void;
  takeProfit: RiskManagementSegmentState;
  stopLoss: RiskManagementSegmentState;
  /** Returns the change handler for take profit or stop loss. Called during rendering. */
  onChange: (segment: OrderRiskManagementSegmentType) => (change: SegmentChange) => void;
  onFieldBlur?: (segment: `${OrderRiskManagementSegmentType}`, input: TradingInputType) => void;
  currency?: string;
  /** Instrument ID, which may be undefined at first. Distances for share CFDs are in points instead of pips. */
  symbolName?: string;
  onStopLossChevronPress?: () => void;
  onInfoButtonPress?: () => void;
};

const PANEL_BODY_HEIGHT = 175;

const stopLossTitles = {
  [StopLossType.Normal]: 'stop_loss',
  [StopLossType.Guaranteed]: 'guaranteed_stop_loss',
  [StopLossType.Trailing]: 'trailing_stop',
} as const;

/** Editor for take profit and stop loss. */
export function OrderRiskManagement({
  ref,
  expanded,
  onExpandedChange,
  takeProfit,
  stopLoss,
  onChange,
  onFieldBlur,
  currency = '',
  symbolName,
  onStopLossChevronPress,
  onInfoButtonPress,
}: Props) {
  const { lang } = useLocale();
  const maxFontScale = useInputRowFontScale();
  const [name, setName] = useState(symbolName);
  if (symbolName && symbolName !== name) setName(symbolName);

  const takeProfitSegment = useRef<SegmentHandle>(null);
  const stopLossSegment = useRef<SegmentHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      focus: (segment, input) => (segment === 'takeProfit' ? takeProfitSegment : stopLossSegment).current?.focus(input),
    }),
    [],
  );

  const title = lang('risk_management');
  const fields = name ? buildLevelFields(takeProfit, stopLoss, currency, name, lang) : [];
  return (
    <ExpandPanel
      aria-label={title}
      header={
        <>
          <Text size={TextSize.size15} weight={TextWeight.Bold}>
            {title}
          </Text>
          {onInfoButtonPress && <InfoButton size={ButtonSize.Medium} onPress={onInfoButtonPress} />}
        </>
      }
      headerHorizontalPadding={0}
      height={PANEL_BODY_HEIGHT}
      expanded={expanded}
      onChange={(next) => {
        Keyboard.dismiss();
        onExpandedChange(next);
      }}
    >
      <View style={styles.columns}>
        <OrderRiskManagementSegment
          ref={takeProfitSegment}
          segmentType={OrderRiskManagementSegmentType.TakeProfit}
          title={lang('take_profit')}
          data={takeProfit}
          fields={fields}
          onChange={onChange(OrderRiskManagementSegmentType.TakeProfit)}
          onFieldBlur={onFieldBlur}
        />
        <View style={styles.labels}>
          {fields.map(({ type, label }) => (
            <View key={type} style={styles.label}>
              <Text
                size={TextSize.size12}
                variant={TextVariant.Secondary}
                numberOfLines={1}
                maxFontSizeMultiplier={maxFontScale}
              >
                {label.toUpperCase()}
              </Text>
            </View>
          ))}
        </View>
        <OrderRiskManagementSegment
          ref={stopLossSegment}
          segmentType={OrderRiskManagementSegmentType.StopLoss}
          title={lang(stopLossTitles[stopLoss.stopLossType ?? StopLossType.Normal])}
          data={stopLoss}
          fields={fields}
          onChange={onChange(OrderRiskManagementSegmentType.StopLoss)}
          onFieldBlur={onFieldBlur}
          onStopLossChevronPress={onStopLossChevronPress}
        />
      </View>
    </ExpandPanel>
  );
}

/** Returns the fields for take profit and stop loss. Fields that only one of them supports are disabled for both. */
function buildLevelFields(
  takeProfit: RiskManagementSegmentState,
  stopLoss: RiskManagementSegmentState,
  currency: string,
  name: string,
  lang: ReturnType<typeof useLocale>['lang'],
): LevelFieldDescriptor[] {
  const pricePrecision = takeProfit.price?.precision || stopLoss.price?.precision || 0;
  const fields: Omit<LevelFieldDescriptor, 'disabled'>[] = [
    {
      type: TradingInputType.Pips,
      label: lang(name.includes(Cfds.ALL) ? 'points' : 'pips'),
      precision: 1,
      showTrailingZeros: false,
    },
    { type: TradingInputType.Price, label: lang('price'), precision: pricePrecision, showTrailingZeros: false },
    { type: TradingInputType.HomeCurrency, label: currency, precision: 2, showTrailingZeros: true },
    { type: TradingInputType.Percent, label: lang('percent_bal'), precision: 2, showTrailingZeros: true },
  ];
  const inBoth = fields.filter(({ type }) => type in takeProfit && type in stopLoss);
  const inTakeProfit = fields.filter(({ type }) => type in takeProfit && !(type in stopLoss));
  const inStopLoss = fields.filter(({ type }) => type in stopLoss && !(type in takeProfit));
  return [
    ...inBoth.map((field) => ({ ...field, disabled: false })),
    ...[...inTakeProfit, ...inStopLoss].map((field) => ({ ...field, disabled: true })),
  ];
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', width: '100%' },
  labels: { flex: 1, paddingTop: HEADER_HEIGHT, gap: FIELD_GAP },
  label: { height: FIELD_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
