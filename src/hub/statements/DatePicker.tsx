import { useState } from 'react';
import { View } from 'react-native';
import { useLocale } from '~/design-system';
import { InputDate, type InputSize, InputStatus, InputVariant } from '~/design-system/hub';
import { dayOf, dayText } from '~/platform/localDay';
import { LabelText } from '../shell/LabelText';
import { type HubMessage } from '../translations';

type Props = {
  label: HubMessage;
  value: Date;
  /** Gets the beginning of the picked day, which is never outside the bounds. */
  onChange: (day: Date) => void;
  /** The bounds count as days: theirs can be picked, too. */
  min: Date;
  max: Date;
  disabled?: boolean;
  size?: InputSize;
};

/** A day between two others. What is typed counts once it is such a day. */
export function DatePicker({ label, value, onChange, min, max, disabled = false, size }: Props) {
  const { lang } = useLocale();
  const [typed, setTyped] = useState<string>();
  const last = dayText(max);
  const first = dayText(min < max ? min : max);
  const day = typed === undefined ? undefined : dayOf(typed);

  const change = (text: string) => {
    const picked = dayOf(text);
    if (!picked || text < first || text > last) return setTyped(text);
    setTyped(undefined);
    return onChange(picked);
  };
  /** A day outside the bounds gives way to the nearest that can be picked, an unfinished one to the last that was. */
  const leave = () => {
    setTyped(undefined);
    const nearest = day && dayOf(typed! > last ? last : first);
    if (nearest) onChange(nearest);
  };
  return (
    <View>
      <LabelText message={label} />
      <InputDate
        aria-label={lang(label)}
        size={size}
        variant={InputVariant.SecondaryBordered}
        status={disabled ? InputStatus.Disabled : day ? InputStatus.Invalid : InputStatus.Default}
        value={typed ?? dayText(value)}
        min={first}
        max={last}
        onChange={change}
        onBlur={leave}
      />
    </View>
  );
}
