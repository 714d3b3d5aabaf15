import { Button, type ButtonProps, ButtonSize, ButtonType } from '~/design-system';

/** Small text button for the sort and filter form. */
export const TextButton = (props: Pick<ButtonProps, 'title' | 'onPress'>) => (
  <Button {...props} type={ButtonType.Tertiary} size={ButtonSize.Small} stretch={false} />
);
