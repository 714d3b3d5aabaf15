import {
  Color,
  IconName,
  RegularSeveritySingleActionDialog,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextWeight,
  useLocale,
} from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { useIsOutcomeOpen } from '../../data/orders/runOrder';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { orderErrorKey, OUTCOME_UNKNOWN } from '../actions/orderErrors';

/** Says why an order action came to nothing, or that nobody knows yet whether it did. */
export function ErrorModalDrawerContent({ message, onModalClose }: { message?: string } & SheetProps) {
  const { lang } = useLocale();
  const { experience } = useAccount();
  return (
    <RegularSeveritySingleActionDialog
      headerIcon={IconName.AlertError}
      headerIconColor={Color.orange400}
      acceptButtonTitle={lang('go_back')}
      acceptButtonTitleVariant={TextTransform.Uppercase}
      onAcceptButtonPress={onModalClose}
    >
      <Text
        role="alert"
        size={TextSize.size16}
        weight={TextWeight.Medium}
        align={TextAlign.Center}
        testID="error_message"
        style={spaceBelow}
      >
        {lang(orderErrorKey(message, experience))}
      </Text>
      {message === OUTCOME_UNKNOWN && <WhatToDo />}
    </RegularSeveritySingleActionDialog>
  );
}

/** Until the portfolio has been read again nothing can be sent; then the user can see there what happened. */
function WhatToDo() {
  const { lang } = useLocale();
  const isOpen = useIsOutcomeOpen(useAccount());
  return (
    <Text role="status" size={TextSize.size14} align={TextAlign.Center} style={spaceBelow}>
      {lang(isOpen ? 'outcome_unknown_content' : 'outcome_unknown_settled')}
    </Text>
  );
}

const spaceBelow = { marginBottom: 16 };
