/*
 * Shows customer service on top of the current page. `useShowCustomerService` hands a
 * `CustomerServiceModal` element to the card state of `CardProvider`, which renders it until
 * `HIDE_CARD` is dispatched. The modal picks a floating card or a dialog by window width, and both
 * contain the same `CustomerService` panel. The floating card fades out before it reports that it
 * is hidden, so the element has to stay mounted until then.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAuth } from '~/app-shell/auth';
import { useLocale } from '~/design-system';
import { BaseModal, fixedToWindow, GridBasis, ModalSize, Theme, useTheme } from '~/design-system/hub';
import { CustomerService as ServicePanel } from '~/funding-frontend';
import {
  type ClientIdentificationCode,
  isSalesforceSupportCodeForced,
  requestSupportCode,
  useResponsive,
} from '~/page-kit';
import { runAfter } from '~/platform/clock';
import { hubMessages } from '../../translations';
import { useAjax } from '../core/api/useAjax';
import { useDivisionConfigContext } from '../core/division/DivisionConfigProvider';
import { useSettings } from '../core/settings/SettingsProvider';
import { useUserContext } from '../core/user/UserProvider';
import { useLiveChatLink } from '../crypto-activation/getLiveChatLink';
import { CardAction, useCardModal } from './CardProvider';

const title = hubMessages.customerService.title;

/** Returns the API call for Salesforce support codes. */
export function useSalesforce() {
  const { get } = useAjax();
  return { getClientIdentificationCode: () => get<ClientIdentificationCode>('/v1/client-identification-code') };
}

/** Opening hours, phone numbers, support code and live chat for the user's division. */
export function CustomerService({ onClose }: { onClose?: () => void }) {
  const { lang } = useLocale();
  const { getAccessToken } = useAuth();
  const { supportCodeUrl } = useSettings();
  // Without a division config, phones and faxes are undefined and the support code comes from
  // `supportCodeUrl`, unless Salesforce is forced.
  const { customerService, clientCodeFromSalesforce } = useDivisionConfigContext() ?? {};
  const { getClientIdentificationCode } = useSalesforce();
  const division_id = useUserContext()?.division.division_id;
  const generateSupportCode = async () => {
    const response = await (clientCodeFromSalesforce || isSalesforceSupportCodeForced()
      ? getClientIdentificationCode()
      : requestSupportCode(supportCodeUrl, getAccessToken));
    // An empty response is reported as `ok: false`. A rejected request isn't caught here and
    // passes on to the panel.
    return { ok: !!response, code: response?.code };
  };
  return (
    <ServicePanel
      title={lang(title)}
      onClose={onClose}
      user={{ division_id }}
      liveChatUrl={useLiveChatLink() ?? ''}
      phones={customerService?.phones}
      faxes={customerService?.faxes}
      generateSupportCode={generateSupportCode}
    />
  );
}

/**
 * The dialog is mounted only while it should be open, so `visible` is constant and the open and
 * close callbacks have nothing to do.
 */
const noop = () => undefined;

/** Customer service in a floating card, or in a dialog in narrow windows. */
export function CustomerServiceModal() {
  const { isMediumOrLess } = useResponsive();
  const dispatch = useCardModal();
  const hide = () => dispatch({ type: CardAction.HIDE_CARD });
  // The `close` passed to the panel only starts the fade; `hide` runs once the fade is over. The
  // dialog below calls `hide` directly and gives the panel no `onClose`.
  if (!isMediumOrLess)
    return <FloatingCard onHidden={hide}>{(close) => <CustomerService onClose={close} />}</FloatingCard>;
  return (
    <BaseModal
      id="CUSTOMER_SERVICE"
      visible
      showOverlay
      size={ModalSize.Small}
      openModal={noop}
      closeModal={noop}
      onClose={hide}
    >
      <CustomerService />
    </BaseModal>
  );
}

/** Returns a function that opens customer service. */
export function useShowCustomerService() {
  const dispatch = useCardModal();
  return () => dispatch({ type: CardAction.SHOW_CARD, payload: { cardComponent: <CustomerServiceModal /> } });
}

function FloatingCard({ onHidden, children }: { onHidden: () => void; children: (close: () => void) => ReactNode }) {
  const { lang } = useLocale();
  const { type, colors, animations } = useTheme();
  // Starts as true with an opacity of 0, so the card fades in when it mounts.
  const [isVisible, setIsVisible] = useState(true);
  const opacity = useSharedValue(0);
  // `hide` is a new function on each render of the parent. As an effect event it stays out of the
  // dependencies, so a render doesn't restart the fade or the timer.
  const reportHidden = useEffectEvent(onHidden);
  useEffect(() => {
    const duration = animations.fadeDuration;
    opacity.set(withTiming(isVisible ? 1 : 0, { duration }));
    // The timer lasts as long as the fade: with a duration of 200, opacity reaches 0 after 200 ms
    // and the card is then removed. Reporting at once would unmount it before the fade could be
    // seen. What `runAfter` returns serves as the effect's cleanup.
    return isVisible ? undefined : runAfter(duration, () => reportHidden());
  }, [isVisible, opacity, animations.fadeDuration]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // The shadow needs far more opacity to stand out against a dark background.
  const shade = type === Theme.Dark ? 0.48 : 0.04;
  return (
    <Animated.View
      role="dialog"
      aria-label={lang(title)}
      style={[
        styles.card,
        fixedToWindow,
        { backgroundColor: colors.backgroundPrimary, boxShadow: `0px 4px 8px rgba(0, 0, 0, ${shade})` },
        fade,
      ]}
    >
      <View style={styles.content}>{children(() => setIsVisible(false))}</View>
    </Animated.View>
  );
}

/**
 * `fixedToWindow` follows `card` in the style array, so it wins for any property that both set.
 */
const styles = StyleSheet.create({
  card: { position: 'absolute', bottom: 56, right: 48, borderRadius: 4 },
  content: { maxWidth: 500, paddingHorizontal: 2 * GridBasis, paddingVertical: 3 * GridBasis },
});
