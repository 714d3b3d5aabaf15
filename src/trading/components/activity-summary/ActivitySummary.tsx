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
  /** Reference of a transaction without a trade. */
  refID?: string;
  /** Name of the instrument, or purpose of the transaction. */
  instrumentName: string;
  instrumentSymbol?: string;
  transactionType: TradeLabelType;
  /** Price at which the instrument was bought or sold. */
  closePrice: number;
  /** Amount that the transaction added to the account. Negative if it was deducted. */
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

/** Card for an account transaction: a fill of a trade, or a payment such as a deposit. */
export const ActivitySummary = (props: ActivitySummaryProps) => <ActivityCard {...props} isShown={Boolean} />;

type LegacyProps = Omit<ActivitySummaryProps, 'transactionType'> & {
  labelType: TradeLabelType;
  reason?: ReasonForClosing;
};

/** Card for a transaction from the GraphQL service. In this service, 0 is also a valid price for a level. */
export const LegacyActivitySummary = ({ labelType, reason, ...props }: LegacyProps) => (
  <ActivityCard
    {...props}
    transactionType={labelType}
    isSplit={reason === ReasonForClosing.Split}
    isShown={() => true}
  />
);

type CardProps = ActivitySummaryProps & {
  /** Whether the transaction was caused by a share split. */
  isSplit?: boolean;
  /** Whether to show the line for a level or commission with this value. */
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
