/*
 * Picks the component for the current ACH step and passes it the props unchanged. The steps
 * dispatch actions to move on, and the new `currentStep` then selects another component.
 */
import { type DepositStepProps } from '../steps/DepositStepProps';
import { AchStep } from '../state/achPayment';
import { AchDepositAmount } from './AchDepositAmount';
import { AchDepositInit } from './AchDepositInit';
import { AchUploadBankDocument } from './AchUploadBankDocument';
import { CompleteDeposit } from './CompleteDeposit';
import { ConfirmDeposit } from './ConfirmDeposit';

const steps = {
  [AchStep.INIT]: AchDepositInit,
  [AchStep.UPLOAD_DOCUMENTS]: AchUploadBankDocument,
  [AchStep.DEPOSIT_AMOUNT]: AchDepositAmount,
  [AchStep.CONFIRM]: ConfirmDeposit,
  [AchStep.COMPLETE]: CompleteDeposit,
};

/** Deposit by ACH debit from a US bank account. */
export function PayflowACH(props: DepositStepProps) {
  // Each step is a different component type, so React mounts it afresh and its mount effects run.
  const Step = steps[props.state.achPayment.currentStep];
  return <Step {...props} />;
}
