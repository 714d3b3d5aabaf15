import { Button, type ButtonProps } from './Button';

/** The button of the hub and funding screens, whose test id tells that it is disabled. */
export function ButtonWithDisabledTestID({ testID, ...rest }: ButtonProps) {
  return <Button {...rest} testID={testID && rest.disabled ? `${testID}Disabled` : testID} />;
}
