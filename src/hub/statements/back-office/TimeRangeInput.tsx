/*
 * Renders selects for the period type, the year and, for monthly statements, the months of an
 * already resolved range. It stores nothing: each select builds a new, possibly partial choice and
 * passes it to `onChange`, and the parent resolves it and returns it as `range`. Notices appear
 * where there are no periods to choose from.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Input,
  InputSize,
  InputType,
  InputVariant,
} from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { type SelectOption } from '../../shell/selects/selectProps';
import { LabelText } from '../../shell/LabelText';
import { type HubMessage, hubMessages } from '../../translations';
import { generatePeriodDetailOptions, generatePeriodTypeOptions, generateYearOptions } from '../periods/periodOptions';
import { type StatementBounds } from '../periods/statementPeriods';
import { PeriodType } from '../requests/statement';
import { statementMessages } from '../statementMessages';
import { type TimeRangeInputs } from './statementBatch';
import { type TimeRangeSelection } from './resolveTimeRange';

type Props = {
  hasAccounts: boolean;
  /** Completed periods, or undefined if there are none. */
  bounds?: StatementBounds;
  range: TimeRangeInputs;
  /**
   * Receives a choice that replaces the previous one entirely. A new period type drops the years
   * and months, a new year drops the months, and new months keep the year, because the later
   * selects depend on the earlier ones.
   */
  onChange: (choice: TimeRangeSelection) => void;
};

/** Selects either months of a single year or several years. */
export function TimeRangeInput({ hasAccounts, bounds, range, onChange }: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess } = useResponsive();
  const { periodType, years, months } = range;
  // Monthly statements take one year and several months, so the year select allows a single value
  // and `years[0]` decides which months are listed. Annual statements take several years and have
  // no month field.
  const isMonthly = periodType === PeriodType.MONTH;
  // Without bounds there is nothing to choose for either period type, so the notice replaces all
  // fields. If only the current type has no periods, the check further down replaces just the year
  // field, which lets staff still switch to the other type.
  if (!bounds)
    return (
      <InformationNotification
        text={hasAccounts ? hubMessages.statementsFeadmin.noPeriods : statementMessages.account.none}
      />
    );
  const width = isSmallOrLess ? styles.half : styles.third;
  return (
    <View style={styles.fields}>
      <View style={width}>
        <Field
          title={statementMessages.generator.periodType}
          options={generatePeriodTypeOptions([PeriodType.MONTH, PeriodType.ANNUAL], lang)}
          value={[periodType]}
          onChange={([type]) => type && type !== periodType && onChange({ periodType: type as PeriodType })}
        />
      </View>
      {bounds[periodType].length === 0 ? (
        <InformationNotification text={hubMessages.statementsFeadmin.noPeriods} />
      ) : (
        <View style={width}>
          <Field
            title={statementMessages.generator.year}
            options={generateYearOptions(bounds, periodType)}
            multiselect={!isMonthly}
            value={years}
            onChange={(next) => onChange({ periodType, years: next })}
          />
        </View>
      )}
      {isMonthly && (
        <View style={isSmallOrLess ? styles.whole : width}>
          <Field
            title={statementMessages.generator.month}
            options={generatePeriodDetailOptions(
              bounds,
              { calendar_year: Number(years[0]), period_type: periodType },
              lang,
            )}
            multiselect
            value={months}
            onChange={(next) => onChange({ periodType, years, months: next })}
          />
        </View>
      )}
    </View>
  );
}

type SelectFieldProps = {
  title: HubMessage;
  options: readonly SelectOption[];
  multiselect?: boolean;
  value: readonly string[];
  /**
   * Reports an array even for a single value. The period type field therefore reads the first
   * entry, and ignores an empty array as well as the current type, since passing that on would
   * discard the chosen years and months.
   */
  onChange: (values: string[]) => void;
};

/**
 * Uses the title three times: as the visible label, as the accessible name and as the heading of
 * the drawer.
 */
function Field({ title, ...select }: SelectFieldProps) {
  const { lang } = useLocale();
  return (
    <>
      <LabelText message={title} />
      <Input
        type={InputType.Select}
        aria-label={lang(title)}
        drawerTitle={lang(title)}
        size={InputSize.Medium}
        variant={InputVariant.SecondaryBordered}
        {...select}
      />
    </>
  );
}

function InformationNotification({ text }: { text: HubMessage }) {
  const { lang } = useLocale();
  return (
    <InlineNotification
      status={InlineNotificationStatus.Informational}
      type={InlineNotificationType.Multiline}
      body={lang(text)}
    />
  );
}

/**
 * On small screens, the period type and the year share a row and the months get one of their own.
 * At 48% each, the two leave room for the gap; at 50% the second would wrap. On larger screens,
 * the fields start at 30% and grow to fill the row.
 */
const styles = StyleSheet.create({
  fields: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: GridBasis },
  third: { flexGrow: 1, flexBasis: '30%' },
  half: { width: '48%' },
  whole: { width: '100%' },
});
