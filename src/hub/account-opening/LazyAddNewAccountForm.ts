import { lazyComponent } from '~/platform/lazyComponent';
import { type AddNewAccountFormProps } from './AddNewAccountForm';

/** The form comes when it is first opened. */
export const LazyAddNewAccountForm = lazyComponent<AddNewAccountFormProps>(
  async () => (await import('./AddNewAccountFormLoader')).AddNewAccountFormLoader,
);
