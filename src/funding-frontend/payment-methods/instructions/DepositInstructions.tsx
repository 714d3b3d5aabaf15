import { type ReactNode } from 'react';
import { type InstructionBlock, InstructionsPage } from '../../flow/InstructionsPage';
import { type PrintID } from '../../ui-kit/CompletePageButtons';
import { useDepositConfig } from '../DepositConfig';
import { DepositLimits } from '../limits/DepositLimits';
import { type DepositStepProps } from '../steps/DepositStepProps';
import { useCompletePageProps } from '../steps/useCompletePageProps';
import { ImportantNoteDepositLimit } from './ImportantNoteDepositLimit';
import { MissingInstructionsMessage } from './MissingInstructionsMessage';

type Props = DepositStepProps & {
  printId: PrintID;
  events: readonly string[];
  /** Name of the payment method in tag manager records. */
  method: string;
  /** Whether to show the deposit limit even if `showDepositLimit` is false. */
  alwaysShowsLimit?: boolean;
  warning?: ReactNode;
  notices?: ReactNode;
  /** Undefined if the division has no instructions. */
  blocks?: readonly InstructionBlock[];
  footer?: ReactNode;
};

const missingInstructions: readonly InstructionBlock[] = [{ items: [{ text: <MissingInstructionsMessage /> }] }];

/** Payment instructions. For methods such as bank transfer and cheque, this is the only page. */
export function DepositInstructions({
  state,
  dispatch,
  depositLimit,
  method,
  alwaysShowsLimit = false,
  warning,
  notices,
  blocks = missingInstructions,
  ...page
}: Props) {
  const { showDepositLimit } = useDepositConfig();
  const { gtm, getRepeatButton, leaveProperties } = useCompletePageProps({ state, dispatch });
  return (
    <InstructionsPage
      {...page}
      blocks={blocks}
      gtm={gtm(method)}
      repeatButton={getRepeatButton()}
      leaveProperties={leaveProperties}
      notifications={
        <>
          {warning}
          {(alwaysShowsLimit || showDepositLimit) && <DepositLimits depositLimit={depositLimit} />}
          <ImportantNoteDepositLimit />
          {notices}
        </>
      }
    />
  );
}
