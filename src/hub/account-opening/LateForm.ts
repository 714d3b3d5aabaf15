import { lateComponent } from '~/platform/lateComponent';
import { type AddNewAccountFormProps } from './AddNewAccountForm';

/** The form comes when it is first opened. */
export const LateForm = lateComponent<AddNewAccountFormProps>(
  async () => (await import('./FormWhenKnown')).FormWhenKnown,
);
