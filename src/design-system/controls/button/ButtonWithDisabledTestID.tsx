import { Button, type ButtonProps } from './Button';

/** Button for the hub and funding screens. Appends "Disabled" to its test ID while it is disabled. */
export function ButtonWithDisabledTestID({ testID, ...rest }: ButtonProps) {
  return <Button {...rest} testID={testID && rest.disabled ? `${testID}Disabled` : testID} />;
}
