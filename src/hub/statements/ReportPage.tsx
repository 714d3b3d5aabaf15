/*
 * Lays out a report as a column that fills its parent up to a maximum width, with the report's
 * content below an optional header. The header combines the report's own title with the title
 * shared by all reports.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { GridBasis } from '~/design-system/hub';
import { FundingHubComponentHeader } from '~/page-kit';
import { type HubMessage, hubMessages } from '../translations';

type Props = {
  title: HubMessage;
  /** False in the back office, which has its own headings. */
  showHeader?: boolean;
  /**
   * Upper limit only: with the default, a parent 600 wide gives a page 600 wide, and one 1400 wide
   * gives 1000.
   */
  maxWidth?: number;
  children: ReactNode;
};

/** Page layout shared by all reports. */
export function ReportPage({ title, showHeader = true, maxWidth = 1000, children }: Props) {
  const { lang } = useLocale();
  return (
    <View style={[styles.page, { maxWidth }]}>
      {showHeader && (
        <View style={styles.header}>
          <FundingHubComponentHeader primaryTitle={lang(title)} secondaryTitle={lang(hubMessages.action.reports)} />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', paddingBottom: 4 * GridBasis },
  header: { marginBottom: 3 * GridBasis },
});
