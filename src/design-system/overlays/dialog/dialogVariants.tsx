import { Dialog, type DialogProps } from './Dialog';
import { DialogSeverity } from './DialogSeverity';

type SingleActionDialogProps = Omit<DialogProps, 'severity'>;
/** A dialog with two actions always has a cancel button. */
type DualActionDialogProps = SingleActionDialogProps &
  Required<Pick<DialogProps, 'cancelButtonTitle' | 'onCancelButtonPress'>>;

export const HighSeveritySingleActionDialog = (props: SingleActionDialogProps) => (
  <Dialog {...props} severity={DialogSeverity.High} />
);

export const HighSeverityDualActionDialog = (props: DualActionDialogProps) => (
  <Dialog {...props} severity={DialogSeverity.High} />
);

export const RegularSeveritySingleActionDialog = (props: SingleActionDialogProps) => (
  <Dialog {...props} severity={DialogSeverity.Regular} />
);

export const RegularSeverityDualActionDialog = (props: DualActionDialogProps) => (
  <Dialog {...props} severity={DialogSeverity.Regular} />
);
