import {
  Badge,
  BadgeType,
  DateFormat,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  type MessageKey,
  ReasonForClosing,
  TradeLabelType,
  useLocale,
} from '~/design-system';
import { CardFooter, CardRow, CardSecondaryText, CardText, CardTitle, ProfitLossText } from '../summary-card/cardParts';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';

export type ActivitySummaryProps = {
  id: string | number;
  /** Reference number, shown for transactions that aren't fills. */
  refID?: string;
  /** Instrument name, or the purpose of a transaction without an instrument. */
  instrumentName: string;
  instrumentSymbol?: string;
  transactionType: TradeLabelType;
  /** Price at which the instrument was bought or sold. */
  closePrice: number;
  /** Amount credited to the account. Negative if it was debited. */
  profitLoss: number;
  quantity?: DisplayQuantity;
  minTradeSize?: number;
  takeProfit?: number | null;
  stopLoss?: number | null;
  commission?: number | null;
  execDate?: number | string;
  testID?: string;
};

const badgeTypes: Partial<Record<TradeLabelType, BadgeType>> = {
  [TradeLabelType.Buy]: BadgeType.Success,
  [TradeLabelType.Sell]: BadgeType.Error,
};

/** Card for an account transaction, such as a fill or a deposit. */
export const ActivitySummary = (props: ActivitySummaryProps) => <ActivityCard {...props} isShown={Boolean} />;

type LegacyProps = Omit<ActivitySummaryProps, 'transactionType'> & {
  labelType: TradeLabelType;
  reason?: ReasonForClosing;
};

/** Card for a transaction from the GraphQL service. Also shows a take profit, stop loss or commission of 0. */
export const LegacyActivitySummary = ({ labelType, reason, ...props }: LegacyProps) => (
  <ActivityCard
    {...props}
    transactionType={labelType}
    isSplit={reason === ReasonForClosing.Split}
    isShown={() => true}
  />
);

type CardProps = ActivitySummaryProps & {
  /** Whether a share split caused the transaction. */
  isSplit?: boolean;
  /** Whether to show a take profit, stop loss or commission with this value. */
  isShown: (value: number) => boolean;
};

function ActivityCard({
  id,
  refID,
  instrumentName,
  instrumentSymbol,
  transactionType,
  closePrice,
  profitLoss,
  quantity,
  minTradeSize,
  takeProfit,
  stopLoss,
  commission,
  execDate,
  testID,
  isSplit = false,
  isShown,
}: CardProps) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  const formatPrice = (value: number) => num(value, DEFAULT_INSTRUMENT_PRECISION);
  const label = quantity && formatQuantityWithUnit(quantity, { symbol: instrumentSymbol, minTradeSize }, locale);
  const isFill = transactionType in badgeTypes;
  const renderLine = (key: MessageKey, value: number | null | undefined, format: (value: number) => string) =>
    value != null && isShown(value) && <CardSecondaryText>{`${lang(key)}: ${format(value)}`}</CardSecondaryText>;
  return (
    <MainContainer testID={testID}>
      <CardRow
        start={<CardTitle>{label ? `${instrumentName} ${label}` : instrumentName}</CardTitle>}
        end={<ProfitLossText text={num(profitLoss, DEFAULT_CURRENCY_DECIMALS, true)} sign={profitLoss} />}
      />
      <CardRow
        start={
          <>
            {transactionType !== TradeLabelType.None && (
              <>
                {isSplit && <Badge label={lang('split')} />}
                <Badge label={lang(transactionType)} type={badgeTypes[transactionType] ?? BadgeType.Info} />
              </>
            )}
            {(!!closePrice || !!refID) && (
              <CardText>{isFill ? `@${formatPrice(closePrice)}` : `#${refID ?? ''}`}</CardText>
            )}
          </>
        }
      />
      <CardFooter end={<CardSecondaryText>{`${lang('deal_id')}: ${id}`}</CardSecondaryText>}>
        {renderLine('take_profit', takeProfit, formatPrice)}
        {renderLine('stop_loss', stopLoss, formatPrice)}
        {!!execDate && <CardSecondaryText>{date(execDate, DateFormat.DateAbrvTime)}</CardSecondaryText>}
        {renderLine('commission', commission, num)}
      </CardFooter>
    </MainContainer>
  );
}
