/*
 * Provides the framed panel of the statement generator and a variant that shows a notification in
 * place of the usual content. The variant passes the notification as the panel's child, so both
 * have the same heading, divider, background and spacing.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Divider,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Text,
  TextSize,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { statementMessages } from '../statementMessages';

/**
 * Children are placed straight into the panel's column. Its gap therefore separates them from the
 * divider and from each other, and they need no outer margins.
 */
export function StatementGeneratorPanel({ children }: { children: ReactNode }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
      <Text role="heading" aria-level={2} size={TextSize.size14} weight={TextWeight.Bold}>
        {lang(statementMessages.generator.header)}
      </Text>
      <Divider />
      {children}
    </View>
  );
}

/** Shown for accounts that are still in their first month, which have no statements yet. */
export function GeneratorErrorNotification() {
  const { lang } = useLocale();
  return (
    <StatementGeneratorPanel>
      <InlineNotification
        status={InlineNotificationStatus.Informational}
        type={InlineNotificationType.Multiline}
        title={lang(statementMessages.generator.notReady.title)}
        body={lang(statementMessages.generator.notReady.body)}
      />
    </StatementGeneratorPanel>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 2 * GridBasis, padding: 2 * GridBasis, borderRadius: 0.5 * GridBasis },
});
