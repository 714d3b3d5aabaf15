import { Button, type ButtonProps, ButtonSize, ButtonType } from '~/design-system';

/** Button for a secondary action in the form. */
export const TextButton = (props: Pick<ButtonProps, 'title' | 'onPress'>) => (
  <Button {...props} type={ButtonType.Tertiary} size={ButtonSize.Small} stretch={false} />
);
