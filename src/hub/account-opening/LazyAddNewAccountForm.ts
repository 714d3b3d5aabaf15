/*
 * Defers the import of the form's loader to the callback given to `lazyComponent`.
 */
import { lazyComponent } from '~/platform/lazyComponent';
import { type AddNewAccountFormProps } from './AddNewAccountForm';

export const LazyAddNewAccountForm = lazyComponent<AddNewAccountFormProps>(
  async () => (await import('./AddNewAccountFormLoader')).AddNewAccountFormLoader,
);
