/*
 * Lets the user open a further account and reports the result to the parent. Two panels lie side
 * by side, the form and its explanations, and one of them at a time has a width. The form's
 * sections hand their values up as valid or null, and on each render these are combined into a
 * request, without which the create button stays disabled. Sending goes through a hook that
 * separates three outcomes: done, refused and unknown. The parent's account list is refreshed even
 * if the form has been closed meanwhile, but messages and the final close need a mounted form.
 */
import { type ReactNode, useEffect, useRef, useState, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '~/design-system';
import {
  Banner,
  BannerType,
  Button,
  ButtonSize,
  ButtonType,
  getInertProps,
  GridBasis,
  InlineNotification,
  InlineNotificationStatus,
  InlineNotificationType,
  Spinner,
  SpinnerSize,
  Text,
  TextSize,
  TextVariant,
  ToastAlignment,
  ToastPlacement,
  ToastSeverity,
  useTheme,
  useToasts,
} from '~/design-system/hub';
import { now } from '~/platform/clock';
import { scrollToFocusedField } from '~/platform/keyboard';
import { useIsMounted } from '~/platform/useIsMounted';
import { announceOnIos } from '~/platform/announceOnIos';
import { useAppEnv } from '../shell/core/bootstrap/HalvixProvider';
import { useDivisionConfigContext } from '../shell/core/division/DivisionConfigProvider';
import { hubMessages, message } from '../translations';
import { AccountHeaderSection, Separator } from './AccountHeaderSection';
import { AccountNameSection } from './AccountNameSection';
import { AccountPassword } from './AccountPassword';
import { AccountPlatform } from './AccountPlatform';
import { buildCreateAccountRequest, getAccountCurrencies, requiredFieldsByPlatform } from './createAccountRequest';
import { AccountTypeSection } from './AccountTypeSection';
import { ActionButtonsSection } from './ActionButtonsSection';
import { AddNewAccountDisclaimer } from './AddNewAccountDisclaimer';
import { CurrencyAndLeverageSection } from './CurrencyAndLeverageSection';
import { HedgingWarning } from './HedgingWarning';
import { InformationSection } from './information/InformationSection';
import { MT5AddNewAccountForm } from './MT5AddNewAccountForm';
import {
  calculateModalHeight,
  calculateModalWidth,
  chooseLeverage,
  type ExistingAccount,
  getHedgingEnabledHelper,
  getTradingGroups,
  isMaintenanceWindow,
} from './accountOpeningRules';
import { SpreadBettingAndHedgingSection } from './SpreadBettingAndHedgingSection';
import { SubaccountLimitCard } from './SubaccountLimitCard';
import { isMaintenanceError, useOpenAccount } from './useOpenAccount';

export const ACCOUNT_CREATED_TOAST_ID = 'ADD_ACCOUNT_ID';

/**
 * The keys `refused` and `unknown` equal the failure kinds, so a failure can be used directly to
 * look up its message.
 */
const accountCreationMessages = {
  created: hubMessages.accountCreatedSuccessfully,
  refused: hubMessages.accountCreatedUnsuccessfully,
  unknown: message('accountOutcomeUnknown'),
  maintenance: hubMessages.accountCreateMaintenanceWindowWarning,
  ok: hubMessages.ok,
};

export type AddNewAccountFormProps = {
  /** Called when the form closes. `created` is true if an account was opened. */
  onClose: (created: boolean) => void;
  /** Called after an account was opened or may have been opened, even if the form is already closed. */
  onAccountsChange?: () => void;
  /** The user's Halvix and MT4 accounts. */
  accounts: readonly ExistingAccount[];
  /**
   * Used for nothing but its length, which is compared with the subaccount limit. Leave it
   * undefined if the accounts couldn't be loaded: the limit is then not checked, whereas an empty
   * list counts as 0 accounts.
   */
  mt5Accounts?: readonly unknown[];
  /** Platforms to offer, with the first one preselected. Defaults to all platforms available in the user's division. */
  options?: readonly AccountPlatform[];
  /**
   * Called right after `onClose(false)`, so it must still work once the parent has removed the
   * form.
   */
  popCustomerServiceModal: () => void;
  /**
   * Without the header there is no info button, so the information panel is left out as well.
   */
  displayHeader?: boolean;
  isDrawer?: boolean;
};

/** Form for opening an additional account. The info button replaces the form with explanations. */
export function AddNewAccountForm(props: AddNewAccountFormProps) {
  // `AccountFormPanel` repeats these defaults because it receives the original props, in which
  // they may still be undefined. Keep both places the same.
  const { accounts, displayHeader = true, isDrawer = false } = props;
  const { hedging } = useDivisionConfigContext() ?? {};
  // Switches between the panels without unmounting either, so the values entered in the form are
  // still there when the user returns from the explanations.
  const [isInfoShown, setIsInfoShown] = useState(false);
  const width = calculateModalWidth(useTheme().zone.layout.width);
  const isHedgingEnabled = getHedgingEnabledHelper({
    hedging,
    uniqueDivisionTradingGroups: getTradingGroups(accounts),
  });
  return (
    <View style={[styles.panels, { width }]}>
      <Panel width={width} isShown={!isInfoShown}>
        <AccountFormPanel {...props} isHedgingEnabled={isHedgingEnabled} showInfo={() => setIsInfoShown(true)} />
      </Panel>
      {displayHeader && (
        <Panel width={width} isShown={isInfoShown}>
          <ScrollView>
            <InformationSection
              showInfo={() => setIsInfoShown(false)}
              isHedgingEnabled={isHedgingEnabled}
              isDrawer={isDrawer}
            />
          </ScrollView>
        </Panel>
      )}
    </View>
  );
}

/**
 * Opens and closes by animating the outer width between 0 and `width`. The inner view keeps the
 * full width, so the text is clipped instead of being wrapped anew during the animation. A closed
 * panel is still mounted and is therefore made inert, which keeps its controls out of reach.
 */
function Panel({ width, isShown, children }: { width: number; isShown: boolean; children: ReactNode }) {
  const { tappableDuration } = useTheme().animations;
  return (
    <Animated.View
      {...getInertProps(!isShown)}
      style={[
        styles.panel,
        { width: isShown ? width : 0, transitionProperty: 'width', transitionDuration: tappableDuration },
      ]}
    >
      <View style={[styles.content, { width }]}>{children}</View>
    </Animated.View>
  );
}

type AccountFormPanelProps = AddNewAccountFormProps & { isHedgingEnabled: boolean; showInfo: () => void };

function AccountFormPanel({
  onClose,
  onAccountsChange,
  accounts,
  mt5Accounts,
  options,
  popCustomerServiceModal,
  displayHeader = true,
  isDrawer = false,
  isHedgingEnabled,
  showInfo,
}: AccountFormPanelProps) {
  const { lang } = useLocale();
  const { colors, zone } = useTheme();
  const { appEnv } = useAppEnv();
  const config = useDivisionConfigContext() ?? {};
  const { HALVIX, MT4, MT5 } = AccountPlatform;
  // Explicit options replace the division's platforms entirely, even if MT5 isn't enabled there.
  // Without a loaded configuration, Halvix and MT4 are offered.
  const offeredPlatforms = options ?? (config.mt5?.isEnabled ? [HALVIX, MT4, MT5] : [HALVIX, MT4]);

  // The first option wins, then MT5 if offered, then Halvix. It has to be `??` because HALVIX is
  // 0: with `||`, the options [HALVIX, MT5] would preselect MT5. The value is read on mount only,
  // so a configuration that arrives later doesn't move the selection.
  const [platform, setPlatform] = useState(options?.[0] ?? (offeredPlatforms.includes(MT5) ? MT5 : HALVIX));
  // In this and the next two states, null means that there is no usable value yet. The name and
  // password sections also send null when their input becomes invalid.
  const [alias, setAlias] = useState<string | null>(null);
  const [currency, setCurrency] = useState<string | null>(null);
  const [password, setPassword] = useState<string | null>(null);
  const [isSpreadBetting, setIsSpreadBetting] = useState(false);
  const [isHedging, setIsHedging] = useState(false);
  // The clock is read once, on mount. After that the flag can only turn true, when an attempt
  // fails with a maintenance error, so the form has to be reopened to leave this state.
  const [isUnderMaintenance, setIsUnderMaintenance] = useState(() => isMaintenanceWindow(new Date(now())));

  const isMt5 = platform === MT5;
  const leverage = String(chooseLeverage(getTradingGroups(accounts), config).leverage);
  const currencies = getAccountCurrencies(platform, appEnv, config);
  const limit = isMt5 ? config.mt5?.subaccountLimit : config.marl?.subaccountLimit;
  const count = (isMt5 ? mt5Accounts : accounts)?.length;
  // With a limit of 5, a fifth existing account blocks the form and a fourth doesn't. A missing
  // limit or an unknown count never blocks. `!= null` covers both null and undefined while keeping
  // 0 as a real limit.
  const isLimitReached = limit != null && count !== undefined && limit <= count;

  // Rebuilt on every render from the current values, so it can't be outdated when the button is
  // pressed. A falsy result means that the entries aren't sufficient for the chosen platform.
  const request = buildCreateAccountRequest(
    platform,
    { alias, currency, password, isSpreadBetting, isHedging },
    { leverage, currencies },
  );
  const { create, state, failure } = useAccountCreation({
    onClose,
    onAccountsChange,
    onMaintenance: () => setIsUnderMaintenance(true),
  });
  // 'done' still counts as submitting, because the form stays open for a moment after success and
  // a second press would request another account.
  const isSubmitting = state === 'sending' || state === 'done';
  // After an unknown outcome the account may already exist, so trying again from the same form is
  // blocked.
  const canCreate = !isUnderMaintenance && !isSubmitting && state !== 'unknown';

  const scrollView = useRef<ScrollView>(null);
  // Scrolls to the banner, because it is out of view when the user submits from the end of the form. Also announces the
  // message on iOS, where `Banner` doesn't announce custom content.
  const showFailure = useEffectEvent((kind: keyof typeof accountCreationMessages) => {
    scrollView.current?.scrollTo({ y: 0 });
    announceOnIos(lang(accountCreationMessages[kind]));
  });
  // Relies on `create` resetting the failure first: 'refused', undefined, 'refused' triggers this
  // twice, while an unchanged 'refused' wouldn't scroll back to the banner the second time.
  useEffect(() => {
    if (failure) showFailure(failure);
  }, [failure]);

  // Keeps the chosen currency if the new platform offers it too and clears it otherwise, so the
  // request can't contain a currency that isn't in the list. The list is computed for `chosen`,
  // because `currencies` still belongs to the previous platform at this point.
  const choosePlatform = (chosen: AccountPlatform) => {
    setPlatform(chosen);
    if (currency && !getAccountCurrencies(chosen, appEnv, config).includes(currency)) setCurrency(null);
  };
  // Closes the form first, reporting that no account was created, and then opens customer service.
  const contactService = () => {
    onClose(false);
    popCustomerServiceModal();
  };
  const inset = { paddingHorizontal: (isDrawer ? 3 : 1) * GridBasis };
  // Sets 9 grid units of the modal's height aside for what lies outside the scroll view, such as
  // the button bar.
  const height = calculateModalHeight(zone.layout.height, zone.layout.width) - 9 * GridBasis;
  // The buttons come after the scroll view, not inside it, so they stay visible while the form
  // scrolls. With the limit reached, the fields give way to a notice and an OK button, but the
  // platform choice remains, since another platform may have room left. 'handled' lets a tap reach
  // a button in the scroll view while the keyboard is open.
  return (
    <>
      <ScrollView
        ref={scrollView}
        onLayout={() => scrollToFocusedField(scrollView.current)}
        style={[styles.page, { height, maxHeight: height }]}
        keyboardShouldPersistTaps="handled"
      >
        {displayHeader && (
          <>
            <AccountHeaderSection showInfo={showInfo} />
            <Separator />
          </>
        )}
        <View style={[styles.sections, inset]}>
          <View style={failure && styles.notice}>
            <Banner
              type={BannerType.Error}
              show={!!failure}
              maxHeight={400}
              contentDeprecated={
                failure && (
                  <Text size={TextSize.size12} variant={TextVariant.Light} style={styles.failure}>
                    {lang(accountCreationMessages[failure])}
                  </Text>
                )
              }
            />
          </View>
          {isLimitReached && (
            <View style={styles.notice}>
              <SubaccountLimitCard subaccountLimit={limit} accountType={platform} action={contactService} />
            </View>
          )}
          {isUnderMaintenance && (
            <View style={styles.notice}>
              <InlineNotification
                shouldAnnounce
                status={InlineNotificationStatus.Warning}
                type={InlineNotificationType.Multiline}
                title={lang(accountCreationMessages.maintenance)}
              />
            </View>
          )}
          <AccountTypeSection accountType={platform} options={offeredPlatforms} setAccountType={choosePlatform} />
          {!isLimitReached && isMt5 && (
            <MT5AddNewAccountForm
              currency={currency}
              currencies={currencies}
              onCurrencySelect={setCurrency}
              setValidPassword={setPassword}
              isSpinner={isSubmitting}
              showHedgingWarningBanner={!!config.hedgingWarningBanner}
            />
          )}
          {!isLimitReached && !isMt5 && (
            <>
              <AccountNameSection
                isLarge
                setValidAccountName={setAlias}
                accountsNames={accounts.map(({ name }) => name)}
              />
              <CurrencyAndLeverageSection currency={currency} leverage={leverage} onCurrencySelect={setCurrency} />
              {requiredFieldsByPlatform[platform].includes('password') && (
                <AccountPassword
                  isLarge
                  accountType={platform}
                  setValidPassword={setPassword}
                  disabled={isSubmitting}
                />
              )}
              <SpreadBettingAndHedgingSection
                spreadBetting={isSpreadBetting}
                setSpreadBetting={setIsSpreadBetting}
                hedging={isHedging}
                setHedging={setIsHedging}
                isHedgingEnabled={isHedgingEnabled}
              />
              {config.hedgingWarningBanner && <HedgingWarning />}
              <AddNewAccountDisclaimer />
            </>
          )}
          {isSubmitting && (
            // Scrolls to the spinner, which appears at the end of the form.
            <View style={styles.spinner} onLayout={() => scrollView.current?.scrollToEnd()}>
              <Spinner size={SpinnerSize.Large} />
            </View>
          )}
        </View>
      </ScrollView>
      <View
        style={[
          styles.buttons,
          inset,
          { backgroundColor: colors.backgroundTertiary, boxShadow: `0px -4px 8px ${colors.backgroundTertiary}` },
        ]}
      >
        {isLimitReached ? (
          <View style={styles.ok}>
            <Button
              testID="ok-button"
              type={ButtonType.Primary}
              size={ButtonSize.Large}
              title={lang(accountCreationMessages.ok).toUpperCase()}
              onPress={() => onClose(false)}
            />
          </View>
        ) : (
          <ActionButtonsSection
            onClose={() => onClose(false)}
            onCreateAccount={() => {
              // Repeats the condition of the disabled state, which also tells TypeScript that
              // `request` exists. `void` marks the promise as deliberately not awaited, since
              // `create` shows the outcome itself.
              if (request && canCreate) void create(request);
            }}
            isCreateAccountDisabled={!request || !canCreate}
          />
        )}
      </View>
    </>
  );
}

/** Creates the account and shows the outcome, unless the user has closed the form in the meantime. */
function useAccountCreation({
  onClose,
  onAccountsChange,
  onMaintenance,
}: Pick<AddNewAccountFormProps, 'onClose' | 'onAccountsChange'> & { onMaintenance: () => void }) {
  const { lang } = useLocale();
  const toasts = useToasts();
  const { send, state } = useOpenAccount();
  const [failure, setFailure] = useState<'refused' | 'unknown'>();
  // A ref-like object and not state, because it is read after an await, when values captured
  // during rendering may be outdated.
  const isMounted = useIsMounted();

  const showSuccess = () =>
    toasts.show({
      id: ACCOUNT_CREATED_TOAST_ID,
      message: lang(accountCreationMessages.created),
      placement: ToastPlacement.Bottom,
      alignment: ToastAlignment.Right,
      severity: ToastSeverity.Success,
      closeOnPress: true,
    });
  // Sends the request and then works through the outcome in a fixed order: refresh the parent's
  // list, stop if the form is gone, show a failure, or show success and close. After a failure the
  // form stays open with its entries.
  const create = async (request: Parameters<typeof send>[0]) => {
    // Clears the previous error. Otherwise screen readers wouldn't announce the same error again.
    setFailure(undefined);
    const outcome = await send(request);
    // Comes before the mounted check, because the list must be refreshed even after the user has
    // closed the form. An unknown outcome is included, as the account may exist; a refusal has
    // changed nothing.
    if (outcome.kind !== 'refused') onAccountsChange?.();
    if (!isMounted.current) return;
    if (outcome.kind !== 'done') {
      // Adds the maintenance notice and disables creating, on top of the banner for the failure
      // itself.
      if (isMaintenanceError(outcome.error)) onMaintenance();
      // The check above has ruled out 'done', so the kind is one of the two values that the state
      // accepts.
      setFailure(outcome.kind);
      return;
    }
    // Shown before the wait below, so the user sees the success at once.
    showSuccess();
    await outcome.response.whenTracked;
    // Checked again because the user may have closed the form during the wait. Otherwise `onClose`
    // would be called a second time, now with true.
    if (isMounted.current) onClose(true);
  };
  return { create, state, failure };
}

/**
 * The `minHeight` of 0 lets the panels become smaller than their content on the web, so the scroll
 * view scrolls instead of stretching the modal. `panel` needs its hidden overflow to clip the
 * full-width content while it is narrower or closed.
 */
const styles = StyleSheet.create({
  panels: { flexDirection: 'row', flexShrink: 1, minHeight: 0, overflow: 'hidden' },
  panel: { overflow: 'hidden' },
  content: { flexShrink: 1, minHeight: 0 },
  page: { flexShrink: 1 },
  // Prevents the buttons' shadow from covering the end of the content.
  sections: { paddingBottom: 2 * GridBasis },
  failure: { marginBottom: GridBasis },
  notice: { marginBottom: 2 * GridBasis },
  spinner: { height: 50, alignItems: 'center', justifyContent: 'center' },
  buttons: { zIndex: 1, paddingVertical: GridBasis },
  ok: { alignSelf: 'flex-end', width: '50%' },
});
