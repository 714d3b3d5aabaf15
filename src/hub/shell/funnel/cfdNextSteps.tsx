/*
 * Renders the two actions that move a share trading application forward. The first records an
 * analytics event and then leaves for the URL that `useUrlHelper` supplies; the second leaves the
 * actual reload to its parent through `onReload`. Neither keeps state of its own, and both take
 * their texts through `lang`.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { TextArea, useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { redirectTo } from '../core/api/redirectTo';
import { useLabelMapping } from '../core/division/useLabelMapping';
import { useUrlHelper } from './useUrlHelper';

const { cfdFunnel } = hubMessages;

const messages = { resumeApplication: hubMessages.resumeApplication, refreshTheApp: hubMessages.refreshTheApp };

/** Button that reopens the tax certification page. */
export function CFDResumeApplication() {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { getIhsUrl } = useUrlHelper();
  const { isSmallOrLess } = useResponsive();
  const resumeApplication = () => {
    // Tracking starts before the redirect, but neither promise is awaited, so a slow analytics
    // call doesn't hold the user back.
    void track(events.CFD_FUNNEL_IHS_REDIRECT);
    void redirectTo(getIhsUrl());
  };
  return (
    <View style={styles.resume}>
      <View style={isSmallOrLess ? styles.whole : styles.button}>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Medium}
          title={lang(messages.resumeApplication)}
          onPress={resumeApplication}
        />
      </View>
    </View>
  );
}

/** Button that reloads the app, which only loads newly available shares at startup. */
export function CFDFunnelReload({ onReload }: { onReload?: () => void }) {
  const { lang } = useLocale();
  // `getLabel` picks the division's variant for the text below the button; the button title is the
  // same for all divisions.
  const { getLabel } = useLabelMapping();
  return (
    <View style={styles.reload}>
      <Button
        stretch
        type={ButtonType.Primary}
        size={ButtonSize.Medium}
        title={lang(messages.refreshTheApp)}
        onPress={() => onReload?.()}
      />
      <TextArea
        style={styles.purpose}
        textStyle={{ size: TextSize.size10, weight: TextWeight.Medium, variant: TextVariant.Tertiary }}
      >
        {lang(getLabel(cfdFunnel, 'shareCfdNow'))}
      </TextArea>
    </View>
  );
}

/**
 * `button` sits at the right end of the `resume` row and is at least 160 wide. In small windows
 * `whole` fills the row instead, which leaves `flex-end` without effect.
 */
const styles = StyleSheet.create({
  resume: { flexDirection: 'row', justifyContent: 'flex-end', marginBottom: 3 * GridBasis },
  button: { minWidth: 160 },
  whole: { flex: 1 },
  reload: { alignItems: 'center' },
  purpose: { marginTop: GridBasis / 2, marginBottom: 2 * GridBasis },
});
