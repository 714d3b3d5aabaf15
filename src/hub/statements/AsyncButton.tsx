import { type ComponentProps } from 'react';
import { Button } from '~/design-system/hub';
import { useExclusiveTask } from '~/page-kit';

type Props = Omit<ComponentProps<typeof Button>, 'onPress'> & {
  title: string;
  /** Title while the action is in progress. */
  busyTitle: string;
  /** Added to the accessibility label, so that buttons with the same title can be told apart. */
  subject?: string;
  onPress: () => Promise<unknown>;
};

/** Button that is disabled while its action is in progress. */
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
