/*
 * Lets the user pick a period and offers the one action that fits: download if its PDF exists,
 * otherwise generate. The selection is kept in choice, possibly incomplete, and resolvePeriod
 * completes it within the account's bounds on every render. The resulting period and the account
 * form the statement, whose joined values serve as a key for the PDF check and for the blackout
 * notice. Sending and saving are left to the parent's callbacks.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  ButtonSize,
  ButtonType,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  useTheme,
} from '~/design-system/hub';
import { ScreenSize, useLoadData, useResponsive } from '~/page-kit';
import { HubDivision } from '../../shell/core/HubDivision';
import { useLogger } from '../../shell/core/logging/useLogger';
import { useUserContext } from '../../shell/core/user/UserProvider';
import { hubMessages } from '../../translations';
import { AsyncButton } from '../AsyncButton';
import { generatePeriodDetailOptions, generatePeriodTypeOptions, generateYearOptions } from '../periods/periodOptions';
import { resolvePeriod, type StatementBounds } from '../periods/statementPeriods';
import { containsBlackoutMonth, type Period, PeriodType, type StatementRef } from '../requests/statement';
import { useStatements } from '../requests/useStatements';
import { statementMessages } from '../statementMessages';
import { StatementGeneratorPanel } from './StatementGeneratorPanel';
import { PeriodSelect } from './PeriodSelect';

/**
 * The type allows undefined so that an unknown division can be looked up; it isn't in the list and
 * gets no quarterly statements.
 */
const divisionsWithQuarterlyStatements: readonly (number | undefined)[] = [HubDivision.VOD, HubDivision.KEM];

type Props = {
  account: Pick<StatementRef, 'account_id' | 'account_type'>;
  bounds: StatementBounds;
  onGenerate: (statement: StatementRef) => Promise<void>;
  onDownload: (statement: StatementRef) => Promise<void>;
};

/** Form that generates the statement for a period, or downloads it if it already exists. */
export function Generator({ account, bounds, onGenerate, onDownload }: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess, isXLarge } = useResponsive();
  const { width } = useTheme().zone.layout;
  const { getPdfExists } = useStatements();
  const { logInfo } = useLogger();
  const division = useUserContext()?.division.division_id;
  // When the account changes, the selected type and year are kept if available.
  const [choice, setChoice] = useState<Partial<Period> & { account_id?: string }>({});
  // A month or quarter belongs to the account it was chosen for. For another account,
  // resolvePeriod gets none and has to fill it in.
  const isForCurrentAccount = choice.account_id === account.account_id;
  const period = resolvePeriod(isForCurrentAccount ? choice : { ...choice, period_detail: undefined }, bounds);
  const { calendar_year, period_type, period_detail } = period;
  // Starts from the resolved year and type, and drops the month or quarter unless the change sets
  // it. After March 2024, choosing 2023 leaves period_detail undefined, so resolvePeriod decides
  // the month.
  const choose = (change: Partial<Period>) =>
    setChoice({ account_id: account.account_id, calendar_year, period_type, ...change });

  const statement = { ...period, ...account };
  // Stores the key rather than a flag, so the notice disappears as soon as another period or
  // account is selected.
  const [blockedKey, setBlockedKey] = useState<string>();
  // statement is a new object in each render, so its values are joined to a string that stays
  // equal for as long as they do.
  const key = Object.values(statement).join();
  const { data: exists, failed } = useLoadData(() => getPdfExists(statement), [key]);

  // Stops periods with a blackout month before anything is sent. A later attempt without one
  // clears the notice.
  const generate = async () => {
    const isBlackedOut = containsBlackoutMonth(period);
    setBlockedKey(isBlackedOut ? key : undefined);
    if (isBlackedOut)
      logInfo(`[Statement] request contains a blackout month. ${calendar_year}, ${period_type}, ${period_detail}`);
    else await onGenerate(statement);
  };

  // Offers a type if the account has at least one period of it; quarters also depend on the
  // division.
  const types = [PeriodType.MONTH, PeriodType.QUARTER, PeriodType.ANNUAL].filter(
    (type) =>
      bounds[type].length > 0 && (type !== PeriodType.QUARTER || divisionsWithQuarterlyStatements.includes(division)),
  );
  const typeSelect = (
    <PeriodSelect
      title={statementMessages.generator.periodType}
      options={generatePeriodTypeOptions(types, lang)}
      value={period_type}
      // Keeps the year only if the user selected it, because the default year may have no completed periods of the new
      // type.
      onChange={(type) => choose({ period_type: type as PeriodType, calendar_year: choice.calendar_year })}
    />
  );
  // The select works with strings, so the year is converted in both directions.
  const yearSelect = (
    <PeriodSelect
      title={statementMessages.generator.year}
      options={generateYearOptions(bounds, period_type)}
      value={String(calendar_year)}
      onChange={(year) => choose({ calendar_year: Number(year) })}
    />
  );
  // Annual statements have no detail to choose; the value false renders nothing.
  const detailSelect = period_type !== PeriodType.ANNUAL && (
    <PeriodSelect
      title={statementMessages.generator[period_type === PeriodType.MONTH ? 'month' : 'quarter']}
      options={generatePeriodDetailOptions(bounds, period, lang)}
      value={String(period_detail)}
      onChange={(detail) => choose({ period_detail: Number(detail) })}
      // On very narrow phones, long month names need more space than the year.
      flex={width < ScreenSize.X_SMALL_SCREEN ? 1.4 : 1}
    />
  );

  // A failed check counts as finished: the user can still generate, and AccountStatements
  // downloads the statement if the response says that it is ready.
  const isChecking = exists === undefined && !failed;
  // Separate keys per account, so that a pending action doesn't disable the button for other accounts.
  const button = exists ? (
    <AsyncButton
      key={`download ${account.account_id}`}
      type={ButtonType.Secondary}
      size={ButtonSize.Medium}
      testID="download-button"
      title={lang(statementMessages.list.download)}
      busyTitle={lang(statementMessages.list.downloading)}
      onPress={() => onDownload(statement)}
    />
  ) : (
    <AsyncButton
      key={`generate ${account.account_id}`}
      type={isChecking ? ButtonType.Secondary : ButtonType.Primary}
      size={ButtonSize.Medium}
      testID={isChecking ? 'loading-button' : 'generate-button'}
      disabled={isChecking}
      title={lang(statementMessages.generator[isChecking ? 'loading' : 'generate'])}
      busyTitle={lang(statementMessages.generator.generating)}
      onPress={generate}
    />
  );

  // The button is placed beside the selects in the extra-large layout and below them otherwise.
  // Small screens give the type a row of its own, which leaves more width for the year and the
  // month.
  return (
    <StatementGeneratorPanel>
      <View style={styles.selects}>
        {isSmallOrLess ? (
          <>
            <View style={styles.row}>{typeSelect}</View>
            <View style={styles.row}>
              {yearSelect}
              {detailSelect}
            </View>
          </>
        ) : (
          <View style={styles.row}>
            {typeSelect}
            {yearSelect}
            {detailSelect}
            {isXLarge && <View style={styles.besideSelects}>{button}</View>}
          </View>
        )}
      </View>
      {!isXLarge && <View style={!isSmallOrLess && styles.belowSelects}>{button}</View>}
      {blockedKey === key && (
        <InlineNotification
          status={InlineNotificationStatus.Error}
          type={InlineNotificationType.Multiline}
          body={lang(hubMessages.statmentsMaintenceMessage)}
        />
      )}
    </StatementGeneratorPanel>
  );
}

const styles = StyleSheet.create({
  // Renders the open dropdown in front of the content that follows it.
  selects: { gap: 2 * GridBasis, ...(Platform.OS !== 'android' && { zIndex: 1 }) },
  row: { flexDirection: 'row', gap: 2 * GridBasis },
  belowSelects: { alignSelf: 'flex-end', width: 200 },
  // Centres the button vertically next to the taller selects.
  besideSelects: { flex: 1, justifyContent: 'flex-end', paddingBottom: 4 },
});
