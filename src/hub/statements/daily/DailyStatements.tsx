/*
 * Lets the user pick an account and a day, then downloads that day's report as a PDF and saves it.
 * The URL parameters only supply initial values: the account arrives through the account selector,
 * and the day is worked out on each render until the user picks one. A failed download is stored
 * together with the account and day it was for, which decides whether its notification is still
 * shown. The same page serves statements and trade confirmations, depending on isDTC.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  ButtonSize,
  ButtonType,
  GridBasis,
  InputSize,
  ToastAlignment,
  ToastPlacement,
  ToastSeverity,
  useTheme,
  useToasts,
} from '~/design-system/hub';
import { LoadFailed, RequestError, useParams, useResponsive } from '~/page-kit';
import { saveFile } from '~/platform/files';
import { formatLocalDay } from '~/platform/localDay';
import { useCurrentQuarterHour } from '~/platform/useCurrentQuarterHour';
import { useAnalytics } from '../../shell/core/analytics/AnalyticsProvider';
import { events } from '../../shell/core/analytics/events';
import { useHubApi } from '../../shell/core/api/HubApiProvider';
import { useDivisionConfigContext, useDivisionConfigLoadState } from '../../shell/core/division/DivisionConfigProvider';
import { hubMessages } from '../../translations';
import { type AccountCardProps, type ReportAccountKind } from '../accounts/accountCardProps';
import { ReportAccountSelect } from '../accounts/ReportAccountSelect';
import { AsyncButton } from '../AsyncButton';
import { DatePicker } from '../DatePicker';
import { ReportPage } from '../ReportPage';
import { AccountType, accountType, dailyStatementsFileName } from '../requests/statement';
import { useStatements } from '../requests/useStatements';
import { statementMessages } from '../statementMessages';
import { DailyReportNotification, type DailyReportProblem } from './DailyReportNotification';
import { getInitialReportDay, getPreviousDay, type RouteDayParams } from './getInitialReportDay';

export type DailyStatementsProps = {
  showHeader?: boolean;
  /** Shows trade confirmations for MARL accounts instead of statements for MT5 accounts. */
  isDTC?: boolean;
};

/** Page for downloading daily reports. The URL can preselect an account and a day. */
export function DailyStatements(props: DailyStatementsProps) {
  // The parameters other than the account are passed on as the day. All of them form the key
  // below, so navigating to another report URL remounts the page and discards the earlier account,
  // picked day and problem.
  const { dailyAccount, ...day } = useParams<'dailyAccount' | keyof RouteDayParams>();
  return (
    <DailyReport
      key={[dailyAccount, ...Object.values(day)].join('/')}
      {...props}
      preselectId={dailyAccount}
      routeDay={day}
    />
  );
}

const dailyReportMessages = {
  statements: {
    title: hubMessages.action.dailyStatements,
    done: hubMessages.action.dailyStatementsDownloaded,
  },
  confirmations: {
    title: hubMessages.action.dailyTradeConfirmation,
    done: hubMessages.action.dailyTradeReportDownloaded,
  },
};
/**
 * Shared by showing and removing the toast, so a new download can clear the message of the
 * previous one.
 */
const DOWNLOADED_TOAST_ID = 'Daily downloaded';

/**
 * Response statuses with a message of their own. Any other status, and any error that is not a
 * RequestError, counts as "failed".
 */
const problemsByStatus: Record<number, DailyReportProblem> = { 404: 'noTrades', 429: 'tooMany' };
const getDailyReportProblem = (error: unknown) =>
  (error instanceof RequestError ? problemsByStatus[error.status] : undefined) ?? 'failed';

type DailyReportProps = DailyStatementsProps & { preselectId?: string; routeDay: RouteDayParams };

function DailyReport({ showHeader, isDTC = false, preselectId, routeDay }: DailyReportProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isMediumOrLess } = useResponsive();
  const { track } = useAnalytics();
  const toasts = useToasts();
  const { downloadDailyStatements, getDailyConfirmation } = useStatements();
  const { hasFailed, reload } = useDivisionConfigLoadState();
  const kinds = useDailyAccountKinds(isDTC);
  // Stays undefined until the selector reports an account. Until then the date picker and the
  // button are disabled.
  const [account, setAccount] = useState<AccountCardProps>();
  // Day chosen by the user. Undefined means that the day from the URL or the default day applies.
  const [picked, setPicked] = useState<string>();
  const today = new Date(useCurrentQuarterHour());
  const openedAt = account && new Date(account.createdTime);
  // Derived instead of stored, because the opening date is known only once an account is selected.
  // Without it the day from the URL is ignored. With the URL day 2025/1/7, the field first shows
  // the default day and changes to 2025-01-07 when an account opened before that day is selected.
  const day = picked ?? getInitialReportDay(routeDay, openedAt, today);

  // Reason why the last download failed. Hidden when the user selects another account or day.
  const [problem, setProblem] = useState<{ requestKey: string; kind: DailyReportProblem }>();
  // Identifies the account and day on screen. A download keeps the key from the render in which it
  // was started, so if it fails after the user has moved on, its problem doesn't match and stays
  // hidden.
  const requestKey = [account?.number, day].join();
  const { title, done } = dailyReportMessages[isDTC ? 'confirmations' : 'statements'];

  // Drops the picked day along with the old account, since the new one may have been opened later.
  // The day then falls back to the URL or the default.
  const select = (next: AccountCardProps | undefined) => {
    setAccount(next);
    setPicked(undefined);
  };

  // Clears the previous outcome first, so that an old error or success message isn't taken for the
  // result of this request.
  async function download({ number, types, currency }: AccountCardProps) {
    setProblem(undefined);
    toasts.remove(DOWNLOADED_TOAST_ID);
    void track(events.DAILY_REPORT);
    const owner = { account_id: number, account_type: accountType(types) };
    // The account type decides the request, not isDTC. MT5 statements need the owner and the
    // currency, whereas a confirmation is identified by the day and the account number.
    const request =
      owner.account_type === AccountType.MT5
        ? downloadDailyStatements(day, owner, currency)
        : getDailyConfirmation(day, number);
    // Saving is inside the block as well, so an error while writing the file also shows a
    // notification instead of the success toast.
    try {
      const file = await request;
      // Without a file there is nothing to save, and the download ends with neither a toast nor a
      // notification.
      if (!file) return;
      await saveFile(dailyStatementsFileName(day, owner), file, 'application/pdf');
      showDownloadedToast();
    } catch (error) {
      setProblem({ requestKey, kind: getDailyReportProblem(error) });
    }
  }
  const showDownloadedToast = () =>
    toasts.show({
      id: DOWNLOADED_TOAST_ID,
      message: lang(done),
      placement: ToastPlacement.Bottom,
      alignment: ToastAlignment.Right,
      severity: ToastSeverity.Info,
      closeOnPress: true,
    });

  const width = isMediumOrLess ? styles.wholeWidth : styles.field;
  return (
    <ReportPage title={title} showHeader={showHeader}>
      <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
        <View style={styles.fields}>
          <View style={[width, Platform.OS !== 'android' && styles.raised]}>
            {!kinds && hasFailed ? (
              <LoadFailed onRetry={reload} />
            ) : (
              <ReportAccountSelect kinds={kinds} preselectId={preselectId} selected={account} onSelect={select} />
            )}
          </View>
          <View style={width}>
            <DatePicker
              label={hubMessages.action.chooseDate}
              value={day}
              min={formatLocalDay(openedAt ?? today)}
              max={getPreviousDay(today)}
              size={InputSize.Large}
              disabled={!account}
              onChange={setPicked}
            />
          </View>
        </View>
        <View style={styles.button}>
          <AsyncButton
            type={ButtonType.Primary}
            size={ButtonSize.Large}
            title={lang(hubMessages.action.generateReport)}
            busyTitle={lang(statementMessages.generator.generating)}
            disabled={!account}
            onPress={async () => account && download(account)}
          />
        </View>
        {problem?.requestKey === requestKey && (
          <DailyReportNotification kind={problem.kind} onClose={() => setProblem(undefined)} />
        )}
      </View>
    </ReportPage>
  );
}

/** Returns undefined until it is known whether the user's division offers MT5 accounts. */
function useDailyAccountKinds(isDTC: boolean): readonly ReportAccountKind[] | undefined {
  // The hooks run before any return, so their order stays the same in each render.
  const isFeAdmin = useHubApi()?.isFeAdmin;
  const config = useDivisionConfigContext();
  const { hasFailed } = useDivisionConfigLoadState();
  // Trade confirmations and the back office don't depend on the division config, so these cases
  // are settled before it is checked.
  if (isDTC) return ['marl'];
  if (isFeAdmin) return ['mt5'];
  // Undefined combined with a failed load makes the page show a retry instead of the account
  // selector.
  if (!config || hasFailed) return undefined;
  // An empty list differs from undefined: the config has loaded, and the division has no MT5
  // accounts to offer.
  return config.mt5?.isEnabled ? ['mt5'] : [];
}

const styles = StyleSheet.create({
  panel: { gap: 2 * GridBasis, padding: 2 * GridBasis, borderRadius: 0.5 * GridBasis },
  // Renders the open dropdown in front of the content that follows it.
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 * GridBasis, zIndex: 1 },
  raised: { zIndex: 1 },
  field: { width: 360 },
  wholeWidth: { width: '100%' },
  button: { alignSelf: 'flex-end' },
});
