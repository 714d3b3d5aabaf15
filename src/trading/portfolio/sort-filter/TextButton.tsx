import { Button, type ButtonProps, ButtonSize, ButtonType } from '~/design-system';

/** One of the sheet's lesser actions. */
export const TextButton = (props: Pick<ButtonProps, 'title' | 'onPress'>) => (
  <Button {...props} type={ButtonType.Tertiary} size={ButtonSize.Small} stretch={false} />
);
