/*
 * Shows a fixed, centred text for multiple accounts, without props or requests.
 */
import { Text, TextAlign, TextVariant, TextWeight } from '~/design-system/hub';

export const MultipleAccounts = () => (
  <Text align={TextAlign.Center} weight={TextWeight.Light} variant={TextVariant.Secondary}>
    The functionality will be available soon.
  </Text>
);
