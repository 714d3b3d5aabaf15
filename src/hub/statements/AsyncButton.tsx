import { type ComponentProps } from 'react';
import { Button } from '~/design-system/hub';
import { useExclusiveTask } from '~/page-kit';

type Props = Omit<ComponentProps<typeof Button>, 'onPress'> & {
  title: string;
  /** Its title until what it has begun is over. */
  busyTitle: string;
  /** Tells equal buttons apart for those who hear them. */
  subject?: string;
  onPress: () => Promise<unknown>;
};

/** A button that can't be pressed again while its action runs. */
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
