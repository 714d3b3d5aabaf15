/*
 * Renders the deposit step of the selected payment method and adds a banner when the deposit limit
 * is nearly reached. Payment reads the method from the deposit state, looks up its step component
 * in transferMethods and hands its own props on unchanged. The warning runs beside this: a hook
 * dispatches the banner to page-kit with DepositLimitWarning as its content, so the banner isn't
 * part of what Payment returns.
 */
import { useEffect, useEffectEvent } from 'react';
import { useLocale } from '~/design-system';
import { BannerType } from '~/design-system/funding';
import { BannerActionType, StaticBanner, useBannerDispatch, useHostType } from '~/page-kit';
import { CardProfileBannerContent } from '../bank-accounts/card-profiles/CardProfileBannerContent';
import { TransferMethod } from '../core/accounts/TransferMethod';
import { commonMessages } from '../core/locales/commonMessages';
import { useDivisionConfig } from '../core/user/DivisionConfigProvider';
import { useClearLastPaymentOutcome } from '../flow/PaymentFlowContext';
import { useOpenExternalLink } from './DepositConfig';
import { InlineLink } from '../core/ui/InlineLink';
import { PERSONAL_INFORMATION_URL } from './limits/personalInformation';
import { isNearDepositLimit } from './limits/useDeposit';
import { transferMethods } from './methods/transferMethods';
import { type DepositStepProps } from './steps/DepositStepProps';

/**
 * Used both in the dispatched payload and by the banner's content, so the two must keep sharing
 * one value.
 */
const LIMIT_WARNING_ID = 'DEPOSIT_LIMIT_WARNING';

export function Payment(props: DepositStepProps) {
  const { lang } = useLocale();
  const isOneStep = useDivisionConfig()?.oneStepDepositFlow;
  const method = props.state.depositDetails.selectedPaymentMethod?.method;
  useClearLastPaymentOutcome(method);
  useDepositLimitWarning(props);
  // Without a method, or with one that has no deposit step, Step is falsy and the code below falls
  // back to a prompt in the one-step flow and to nothing otherwise.
  const Step = method && transferMethods[method].deposit?.step;
  if (Step) return <Step {...props} />;
  return isOneStep ? <StaticBanner title={lang(commonMessages.paymentMethods.selectPaymentMethod)} /> : null;
}

/** Warns the user when the deposit limit is almost used up. */
function useDepositLimitWarning({ state, depositLimit }: DepositStepProps) {
  const dispatch = useBannerDispatch();
  const isPhone = useHostType() === 'phone';
  const allowance = depositLimit?.allowance;
  const warn = useEffectEvent(() => {
    // On phones, banners can't be shown above the Spreedly page, because it fills the screen.
    const isCovered = isPhone && state.depositDetails.selectedPaymentMethod?.method === TransferMethod.Spreedly;
    if (!depositLimit?.allowance || !isNearDepositLimit(depositLimit) || isCovered) return;
    dispatch({
      type: BannerActionType.ADD_BANNER,
      payload: { id: LIMIT_WARNING_ID, type: BannerType.Alert, contentDeprecated: <DepositLimitWarning /> },
    });
  });
  // Runs on mount and when the allowance changes. Because warn is an effect event, it reads the
  // latest method and host type without making them dependencies.
  useEffect(() => warn(), [allowance]);
}

function DepositLimitWarning() {
  const { lang } = useLocale();
  const open = useOpenExternalLink();
  return (
    <CardProfileBannerContent
      bannerId={LIMIT_WARNING_ID}
      headerMessage={lang(commonMessages.pleaseNote)}
      messages={[lang(commonMessages.depositLimitWarningInformation)]}
      contentFooter={
        <InlineLink onPress={() => open(PERSONAL_INFORMATION_URL)}>
          {lang(commonMessages.updatePersonalInformation).toUpperCase()}
        </InlineLink>
      }
    />
  );
}
