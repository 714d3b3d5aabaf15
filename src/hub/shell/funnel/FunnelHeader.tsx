/*
 * Shows the heading of an application next to an icon and label for its overall status. The six
 * process statuses are reduced to processing, approved or denied. Crypto applications get special
 * treatment: their own title, a coloured icon, an optional time estimate and a tighter layout on
 * small screens.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Divider, Icon, IconName, useTheme } from '~/design-system/hub';
import { TextArea, useResponsive } from '~/page-kit';
import { type HubMessage, hubMessages } from '../../translations';
import { type FunnelType, type ProcessStatus } from './FunnelStatus';
import { textStyles } from './textStyles';

/**
 * Shared by several statuses below, so a change here affects all statuses that map to it.
 */
const processing = { label: hubMessages.processing, icon: IconName.Hourglass };
const approved = { label: hubMessages.approved, icon: IconName.AlertSuccess };
const denied = { label: hubMessages.denied, icon: IconName.Close };

/**
 * Typed as a full record, so a new process status does not compile until it has an entry here.
 * APPROVED_FIRST_STEP counts as processing, because two of the three steps are still open.
 */
const statusLabelsAndIcons: Record<ProcessStatus, { label: HubMessage; icon: IconName }> = {
  PROCESSING: processing,
  PROCESSING_LAST_STEP: processing,
  APPROVED_FIRST_STEP: processing,
  APPROVED: approved,
  DENIED: denied,
  DENIED_LAST_STEP: denied,
};

type Props = {
  status: ProcessStatus;
  /**
   * Ignored for crypto applications, which use a fixed message instead.
   */
  title: HubMessage;
  funnelType: FunnelType;
  /** Hides the estimated processing time, which is only shown for crypto applications. */
  hideProcessingTime?: boolean;
};

export function FunnelHeader({ status, title, funnelType, hideProcessingTime = false }: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const { label, icon } = statusLabelsAndIcons[status];
  const isCrypto = funnelType === 'CRYPTO';
  // Compact applies to crypto on small screens. Other applications on small screens get the narrow
  // column, but keep the large title and the full bottom margin.
  const isCompact = isCrypto && isSmallOrLess;
  return (
    <View style={[styles.frame, isSmallOrLess && styles.narrow, isCompact && styles.compact]}>
      <TextArea
        role="heading"
        aria-level={2}
        style={isCompact && styles.apart}
        textStyle={isCompact ? textStyles.headerTitleSmall : textStyles.headerTitle}
      >
        {lang(isCrypto ? hubMessages.yourCryptoApplicationStatus : title)}
      </TextArea>
      <View style={[styles.status, isCompact && styles.apart]}>
        <Icon name={icon} color={isCrypto ? colors.iconSecondary : undefined} />
        <View style={styles.statusTexts}>
          <TextArea textStyle={textStyles.status}>{lang(label)}</TextArea>
          {isCrypto && status === 'PROCESSING' && !hideProcessingTime && (
            <TextArea textStyle={textStyles.timeText}>{lang(hubMessages.takesUpTo15Min)}</TextArea>
          )}
        </View>
      </View>
      {isCompact && <Divider />}
    </View>
  );
}

/**
 * The frame styles are applied in the order frame, narrow, compact, and later ones win. A compact
 * header therefore ends with a bottom margin of 20 instead of 44, while its title and status each
 * add 14 below themselves.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 44,
  },
  narrow: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'flex-start' },
  compact: { marginBottom: 20 },
  apart: { marginBottom: 14 },
  status: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  statusTexts: { marginLeft: 5 },
});
