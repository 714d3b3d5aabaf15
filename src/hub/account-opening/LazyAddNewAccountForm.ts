import { lazyComponent } from '~/platform/lazyComponent';
import { type AddNewAccountFormProps } from './AddNewAccountForm';

/** Account form whose code is loaded when it is first opened. */
export const LazyAddNewAccountForm = lazyComponent<AddNewAccountFormProps>(
  async () => (await import('./AddNewAccountFormLoader')).AddNewAccountFormLoader,
);
