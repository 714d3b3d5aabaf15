import { Dialog, type DialogProps } from './Dialog';
import { DialogSeverity } from './DialogSeverity';

type SingleActionDialogProps = Omit<DialogProps, 'severity'>;
/** The cancel button is required. */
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
