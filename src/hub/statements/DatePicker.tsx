import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { InputDate, type InputSize, InputStatus, InputVariant } from '~/design-system/hub';
import { parseLocalDay } from '~/platform/localDay';
import { LabelText } from '../shell/LabelText';
import { type HubMessage } from '../translations';

type Props = {
  label: HubMessage;
  /** Calendar day such as "2025-01-15", independent of the device's time zone. `min` and `max` use the same format. */
  value: string;
  /** Called only with days between `min` and `max`. */
  onChange: (day: string) => void;
  min: string;
  max: string;
  disabled?: boolean;
  size?: InputSize;
};

/** Date field with a calendar. */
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
  /** Clamps an out-of-range day to the limits, and reverts incomplete input. */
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
