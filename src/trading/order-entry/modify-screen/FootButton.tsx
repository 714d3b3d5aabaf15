import { Button, type ButtonProps, ButtonSize, TextTransform } from '~/design-system';

/** One of the buttons that end a screen. */
export const FootButton = (props: ButtonProps) => (
  <Button size={ButtonSize.Large} titleVariant={TextTransform.Uppercase} {...props} />
);
