/*
 * Renders the rows of the statement list, their column headers and the placeholders shown while
 * loading. The badge, caption and button of a row are looked up by status in one table, so the row
 * itself has no branches for particular statuses. Headers and rows use the same column styles,
 * which keeps them aligned in wide windows. In narrow windows, the status moves to a line of its
 * own.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  ButtonSize,
  ButtonType,
  GridBasis,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { Badge, BadgeType, Bone, SkeletonContainer, useResponsive } from '~/page-kit';
import { type HubMessage } from '../../translations';
import { AsyncButton } from '../AsyncButton';
import {
  formatLastChange,
  formatStatementPeriod,
  type StatementSummaryRow,
  type TaskStatus,
} from '../requests/statement';
import { STATEMENT_SUMMARY_PAGE_SIZE } from '../requests/useStatements';
import { statementMessages } from '../statementMessages';

type StatusDisplay = {
  /**
   * Label of the badge, which `getStatusMessage` also makes available outside the row.
   */
  badge: HubMessage;
  type: BadgeType;
  caption?: HubMessage;
  /**
   * Left out if the user can only wait, as for `queued` and `in_progress`.
   */
  action?: { title: HubMessage; busyTitle: HubMessage };
};

/**
 * The `Record` type makes the compiler demand an entry for each known status. Other values can
 * still arrive at run time, so code that reads the table casts the result to include undefined.
 */
const statusDisplays: Record<TaskStatus, StatusDisplay> = {
  success: {
    badge: statementMessages.list.success,
    type: BadgeType.Green,
    action: { title: statementMessages.list.download, busyTitle: statementMessages.list.downloading },
  },
  queued: { badge: statementMessages.list.queued, type: BadgeType.Grey },
  in_progress: {
    badge: statementMessages.list.inProgress,
    type: BadgeType.Blue,
    caption: statementMessages.list.inProgressCaption,
  },
  failure: {
    badge: statementMessages.list.failure,
    type: BadgeType.Red,
    caption: statementMessages.list.failureCaption,
    action: { title: statementMessages.list.retry, busyTitle: statementMessages.list.retrying },
  },
};

/** Returns the status label, or undefined if the status is unknown. */
export const getStatusMessage = ({ task_status }: StatementSummaryRow) =>
  (statusDisplays[task_status] as StatusDisplay | undefined)?.badge;

/**
 * The promise of `onAction` has to settle when the action has ended, because the button is
 * disabled until then.
 */
type Props = { statement: StatementSummaryRow; onAction: (statement: StatementSummaryRow) => Promise<void> };

/** Row for a requested statement. Wraps onto several lines in narrow windows. */
export function StatementRow({ statement, onAction }: Props) {
  const { lang } = useLocale();
  const { isMediumOrLess: isNarrow } = useResponsive();
  // Undefined if the back end introduces a new status.
  const display = statusDisplays[statement.task_status] as StatusDisplay | undefined;
  // Also passed to the button, whose accessible name becomes "Download 2024, December", for
  // example. This tells the buttons of different rows apart.
  const name = formatStatementPeriod(statement, lang);
  const { date, time } = formatLastChange(statement);
  // In narrow windows, the name takes up the free space and pushes the date to the right edge, so
  // its text is aligned there.
  const align = isNarrow ? TextAlign.Right : TextAlign.Left;
  // With an unknown status, the row still shows its name and date but has no badge, caption or
  // button. The status cell is rendered even then and keeps its space.
  return (
    <Row>
      <View style={[styles.name, isNarrow && styles.growing]}>
        <Text testID="statements-identifier" size={TextSize.size14} weight={TextWeight.Bold}>
          {name}
        </Text>
      </View>
      <View style={styles.change}>
        <Text size={TextSize.size12} align={align}>
          {date}
        </Text>
        <Text size={TextSize.size10} variant={TextVariant.Secondary} align={align}>
          {time}
        </Text>
      </View>
      <View style={isNarrow ? styles.wholeLine : styles.growing}>
        {display && (
          <View style={styles.badge}>
            <Badge stretch label={lang(display.badge)} type={display.type} />
          </View>
        )}
        {display?.caption && (
          <View style={styles.caption}>
            <Text size={TextSize.size12}>{lang(display.caption)}</Text>
          </View>
        )}
      </View>
      {display?.action && (
        <AsyncButton
          // Remounts the button when the status changes. Otherwise, the new action would be disabled until the previous
          // one has ended.
          key={statement.task_status}
          fit
          type={ButtonType.Secondary}
          size={ButtonSize.Small}
          subject={name}
          title={lang(display.action.title)}
          busyTitle={lang(display.action.busyTitle)}
          onPress={() => onAction(statement)}
        />
      )}
    </Row>
  );
}

/** Column headers, used only in wide windows. */
export function StatementHeader() {
  const { lang } = useLocale();
  const heading = (text: HubMessage) => <Text size={TextSize.size14}>{lang(text)}</Text>;
  // The status heading starts where the status cells do, because the two columns before it have
  // fixed widths and the gaps and side padding are the same.
  return (
    <View style={[styles.row, styles.headings]}>
      <View style={styles.name}>{heading(statementMessages.list.header.statement)}</View>
      <View style={styles.change}>{heading(statementMessages.list.header.date)}</View>
      <View style={styles.growing}>{heading(statementMessages.list.header.status)}</View>
      {heading(statementMessages.list.header.action)}
    </View>
  );
}

/**
 * Frame shared by statements and placeholders. `StatementList` wraps the statements in an element
 * with the matching `list` role.
 */
function Row({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View role="listitem" style={[styles.row, { backgroundColor: colors.backgroundPrimary }]}>
      {children}
    </View>
  );
}

/**
 * Draws as many placeholders as a full page has rows, which limits how far the content below moves
 * when the statements arrive. The index is sufficient as the key because the placeholders are
 * never reordered.
 */
export const StatementRowsSkeleton = () => (
  <SkeletonContainer style={styles.bones}>
    {Array.from({ length: STATEMENT_SUMMARY_PAGE_SIZE }, (_, index) => (
      <Row key={index}>
        <View style={[styles.name, styles.growing]}>
          <Bone width={90} />
        </View>
        <Bone width={65} height={30} />
        <Bone width={90} />
      </Row>
    ))}
  </SkeletonContainer>
);

/**
 * `headings` is combined with `row`. Its `paddingBottom` takes precedence over the general
 * `padding`, so only the space below the headers is removed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 1.25 * GridBasis,
    padding: 2 * GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
  headings: { paddingBottom: 0 },
  name: { width: 150 },
  change: { width: 110 },
  growing: { flex: 1 },
  wholeLine: { width: '100%' },
  badge: { alignSelf: 'flex-start', minWidth: 90, maxWidth: 120 },
  caption: { maxWidth: 275, marginTop: 3 },
  bones: { gap: GridBasis },
});
