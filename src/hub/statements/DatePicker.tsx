import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { InputDate, type InputSize, InputStatus, InputVariant } from '~/design-system/hub';
import { parseLocalDay } from '~/platform/localDay';
import { LabelText } from '../shell/LabelText';
import { type HubMessage } from '../translations';

type Props = {
  label: HubMessage;
  /** All are days on the calendar, such as "2025-01-15", whatever zone the device moves to. */
  value: string;
  /** Gets a day that is never outside the bounds. */
  onChange: (day: string) => void;
  min: string;
  max: string;
  disabled?: boolean;
  size?: InputSize;
};

/** A day between two others. What is typed counts once it is such a day. */
export function DatePicker({ label, value, onChange, min, max, disabled = false, size }: Props) {
  const { lang } = useLocale();
  const [typed, setTyped] = useState<string>();
  const first = min < max ? min : max;
  const isDay = typed !== undefined && parseLocalDay(typed) !== undefined;

  const change = (text: string) => {
    if (!parseLocalDay(text) || text < first || text > max) return setTyped(text);
    setTyped(undefined);
    return onChange(text);
  };
  /** A day outside the bounds gives way to the nearest that can be picked, an unfinished one to the last that was. */
  const handleBlur = () => {
    setTyped(undefined);
    if (isDay) onChange(typed > max ? max : first);
  };
  return (
    <View>
      <LabelText message={label} />
      <InputDate
        aria-label={lang(label)}
        size={size}
        variant={InputVariant.SecondaryBordered}
        status={disabled ? InputStatus.Disabled : isDay ? InputStatus.Invalid : InputStatus.Default}
        value={typed ?? value}
        min={first}
        max={max}
        onChange={change}
        onBlur={handleBlur}
      />
    </View>
  );
}
