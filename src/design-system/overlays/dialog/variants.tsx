import { Dialog, type DialogProps } from './Dialog';
import { DialogSeverity } from './DialogSeverity';

type Notice = Omit<DialogProps, 'severity'>;
/** A dialog that asks needs both answers. */
type Question = Notice & Required<Pick<DialogProps, 'cancelButtonTitle' | 'onCancelButtonPress'>>;

export const HighSeveritySingleActionDialog = (props: Notice) => <Dialog {...props} severity={DialogSeverity.High} />;

export const HighSeverityDualActionDialog = (props: Question) => <Dialog {...props} severity={DialogSeverity.High} />;

export const RegularSeveritySingleActionDialog = (props: Notice) => (
  <Dialog {...props} severity={DialogSeverity.Regular} />
);

export const RegularSeverityDualActionDialog = (props: Question) => (
  <Dialog {...props} severity={DialogSeverity.Regular} />
);
