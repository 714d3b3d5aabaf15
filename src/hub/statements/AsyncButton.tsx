import { type ComponentProps } from 'react';
import { Button } from '~/design-system/hub';
import { useExclusiveTask } from '~/page-kit';

type Props = Omit<ComponentProps<typeof Button>, 'onPress'> & {
  title: string;
  /** Title while the action is running. */
  busyTitle: string;
  /** Distinguishes buttons with the same title for screen readers. */
  subject?: string;
  onPress: () => Promise<unknown>;
};

/** Button that can't be pressed again while its action is running. */
export function AsyncButton({ title, busyTitle, subject, disabled, onPress, ...button }: Props) {
  const { isBusy, run } = useExclusiveTask();
  const shownTitle = isBusy ? busyTitle : title;
  return (
    <Button
      {...button}
      aria-label={subject && `${shownTitle} ${subject}`}
      title={shownTitle}
      disabled={disabled || isBusy}
      onPress={() => void run(onPress)}
    />
  );
}
