import { Text, TextAlign, TextVariant, TextWeight } from '~/design-system/hub';

/** In place of a search for many accounts. */
export const MultipleAccounts = () => (
  <Text align={TextAlign.Center} weight={TextWeight.Light} variant={TextVariant.Secondary}>
    The functionality will be available soon.
  </Text>
);
