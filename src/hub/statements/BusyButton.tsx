import { type ComponentProps, useRef, useState } from 'react';
import { Button } from '~/design-system/hub';

type Props = Omit<ComponentProps<typeof Button>, 'onPress'> & {
  title: string;
  /** Its title until what it has begun is over. */
  busyTitle: string;
  /** Tells equal buttons apart for those who hear them. */
  subject?: string;
  onPress: () => Promise<unknown>;
};

/** A button that can't be pressed again while its action runs. */
export function BusyButton({ title, busyTitle, subject, disabled, onPress, ...button }: Props) {
  const [isBusy, setIsBusy] = useState(false);
  // What is drawn comes too late for a second press.
  const isLocked = useRef(false);
  const setBusy = (busy: boolean) => {
    isLocked.current = busy;
    setIsBusy(busy);
  };
  const press = () => {
    if (isLocked.current) return;
    setBusy(true);
    const end = () => setBusy(false);
    onPress().then(end, end);
  };
  const shownTitle = isBusy ? busyTitle : title;
  return (
    <Button
      {...button}
      aria-label={subject && `${shownTitle} ${subject}`}
      title={shownTitle}
      disabled={disabled || isBusy}
      onPress={press}
    />
  );
}
