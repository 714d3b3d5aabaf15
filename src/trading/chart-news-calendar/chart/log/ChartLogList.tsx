/*
 * Lists the recorded messages with their time, severity and direction, and marks those with a
 * request ID by a colour and a short label. The text of each entry goes through
 * `formatChartDebugLogMessage`, which decides between plain text and a title with a summary that
 * unfolds on a tap. The list, not the entry, remembers what is unfolded, because `FlatList` can
 * unmount rows that are scrolled out of view and would lose their state.
 */
import { useState } from 'react';
import { FlatList, Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { correlationAccent, extractRequestIdFromLogMessage } from './correlationAccent';
import { formatChartDebugLogMessage } from './formatChartDebugLogMessage';
import { type ChartLogEntry } from './useChartLogging';

/**
 * The keys are in upper case because `LogEntry` converts the severity before the lookup. A
 * severity that isn't listed gets the colour of `DEBUG`.
 */
const severityColors: Record<string, string> = {
  DEBUG: '#6c757d',
  INFO: '#0d6efd',
  WARN: '#ffc107',
  ERROR: '#dc3545',
  CRITICAL: '#6610f2',
};
const directionBadges = {
  incoming: { label: 'In', color: '#0b5ed7' },
  outgoing: { label: 'Out', color: '#198754' },
};

const padNumber = (value: number, length = 2) => String(value).padStart(length, '0');
/**
 * Uses the device's time zone and keeps the milliseconds, as messages often follow each other
 * within a second: seven seconds and 42 ms past 9:05 gives `09:05:07.042`.
 */
const formatClockTime = (timestamp: number) => {
  const time = new Date(timestamp);
  // `padNumber` is wrapped in a function because `map` would otherwise pass the index as its
  // `length`.
  const parts = [time.getHours(), time.getMinutes(), time.getSeconds()].map((part) => padNumber(part));
  return `${parts.join(':')}.${padNumber(time.getMilliseconds(), 3)}`;
};

type Props = { logs: readonly ChartLogEntry[]; onClose: () => void };

/**
 * Log of the messages between the app and the chart page. Only developers see it, so it is always in English and
 * ignores the theme.
 */
export function ChartLogList({ logs, onClose }: Props) {
  const { top, bottom, left, right } = useSafeAreaInsets();
  // Holds positions in the sorted list. They keep pointing to the same entries as long as new
  // entries sort to the end.
  const [expanded, setExpanded] = useState<ReadonlySet<number>>(new Set());
  const toggle = (position: number) =>
    setExpanded((before) => {
      // React skips the update if it gets the same object back, so the change is made to a copy.
      const next = new Set(before);
      // `delete` returns false if the position wasn't in the set, and only then is it added. A
      // second tap therefore undoes the first.
      if (!next.delete(position)) next.add(position);
      return next;
    });
  // The insets are applied as padding, so the white background reaches the edges of the screen
  // while the content stays clear of them.
  const edges = { paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right };
  // `toSorted` returns a copy, so the caller's log keeps its order. Entries with the same
  // timestamp stay in the order in which they were recorded, and the index keeps their keys
  // distinct.
  return (
    <View style={[styles.sheet, edges]}>
      <View style={styles.bar}>
        <Text style={styles.legend}>
          Oldest first · In/Out = direction · Same colored bar + ↔ id = one request/response pair
        </Text>
        <Pressable role="button" hitSlop={10} onPress={onClose} style={styles.close}>
          <Text style={styles.closeText}>Close</Text>
        </Pressable>
      </View>
      <FlatList
        data={logs.toSorted((a, b) => a.timestamp - b.timestamp)}
        keyExtractor={({ timestamp }, index) => `${timestamp}-${index}`}
        extraData={expanded}
        renderItem={({ item, index }) => (
          <LogEntry entry={item} isExpanded={expanded.has(index)} onPress={() => toggle(index)} />
        )}
        ItemSeparatorComponent={LogSeparator}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const LogSeparator = () => <View style={styles.line} />;

type LogEntryProps = { entry: ChartLogEntry; isExpanded: boolean; onPress: () => void };

function LogEntry({ entry: { timestamp, severity, message, direction }, isExpanded, onPress }: LogEntryProps) {
  // Without a request ID there is no short label, so the entry has no ↔ mark. It still gets a
  // stripe, which keeps the entries aligned.
  const accent = correlationAccent(extractRequestIdFromLogMessage(message));
  const level = severity.toUpperCase();
  return (
    <View style={styles.entry}>
      <View style={[styles.stripe, { backgroundColor: accent.stripeColor }]} />
      <View style={styles.content}>
        <View style={styles.header}>
          <Text style={styles.time}>{formatClockTime(timestamp)}</Text>
          {accent.shortLabel && (
            <Text selectable style={[styles.chip, { borderColor: accent.chipBorder, color: accent.chipText }]}>
              ↔ {accent.shortLabel}
            </Text>
          )}
          {direction && <DirectionBadge direction={direction} />}
          <Text style={[styles.badge, { backgroundColor: severityColors[level] ?? severityColors.DEBUG }]}>
            {level}
          </Text>
        </View>
        <LogEntryMessage text={message} isExpanded={isExpanded} onPress={onPress} />
      </View>
    </View>
  );
}

function DirectionBadge({ direction }: { direction: keyof typeof directionBadges }) {
  const { label, color } = directionBadges[direction];
  return <Text style={[styles.badge, { backgroundColor: color }]}>{label}</Text>;
}

function LogEntryMessage({
  text,
  isExpanded,
  onPress,
}: { text: string } & Pick<LogEntryProps, 'isExpanded' | 'onPress'>) {
  // Raw text has no title or body to unfold, so it is shown in full and doesn't react to taps.
  const formatted = formatChartDebugLogMessage(text);
  if (formatted.kind === 'raw')
    return (
      <View style={styles.message}>
        <Text style={styles.text}>{formatted.text}</Text>
      </View>
    );
  // The title and summary stay visible when the entry is unfolded; the body is added below them.
  const { title, summaryLines, expandedBody } = formatted;
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onPress}
      style={({ pressed }) => [styles.message, pressed && styles.pressed]}
    >
      <Text style={[styles.code, styles.title]}>{title}</Text>
      {summaryLines.length > 0 && <Text style={styles.code}>{summaryLines.join('\n')}</Text>}
      {isExpanded && (
        <Text selectable style={styles.code}>
          {expandedBody}
        </Text>
      )}
      <Text style={styles.hint}>{isExpanded ? 'Tap to collapse' : 'Tap for truncated JSON'}</Text>
    </Pressable>
  );
}

/**
 * iOS needs the name of an installed font, while Android and browsers accept the generic name.
 */
const monospaceFont = Platform.OS === 'ios' ? 'Menlo' : 'monospace';

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: '#fff' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '#ccc',
  },
  legend: { flex: 1, fontSize: 11, color: '#666' },
  close: { minHeight: 24, justifyContent: 'center' },
  closeText: { fontSize: 16, color: '#0d6efd' },
  list: { paddingBottom: 12 },
  line: { height: 1, backgroundColor: '#eee' },
  entry: { flexDirection: 'row' },
  stripe: { width: 5 },
  content: { flex: 1, gap: 6, padding: 8 },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  time: { fontSize: 12, color: '#555' },
  chip: {
    fontFamily: monospaceFont,
    fontSize: 11,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 8,
    fontSize: 11,
    fontWeight: 'bold',
    color: '#fff',
  },
  message: { gap: 4, padding: 8, borderRadius: 4, backgroundColor: '#f6f7f8' },
  pressed: { backgroundColor: '#e6e8ea' },
  text: { fontSize: 12, color: '#222' },
  code: { fontFamily: monospaceFont, fontSize: 11, color: '#222' },
  title: { fontWeight: 'bold' },
  hint: { fontSize: 10, color: '#6c757d' },
});
