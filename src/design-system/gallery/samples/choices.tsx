import { useState } from 'react';
import { Checkbox, type CheckboxProps } from '../../controls/checkbox/Checkbox';
import { CheckboxesGroup, type CheckboxesGroupProps } from '../../controls/checkbox/CheckboxesGroup';
import { Label } from '../../controls/label/Label';
import { RadioButtonsGroup, type RadioButtonsGroupProps } from '../../controls/radio-buttons-group/RadioButtonsGroup';
import { Switch, type SwitchProps } from '../../controls/switch/Switch';
import { SwitchSize } from '../../controls/switch/SwitchSize';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type Samples } from '../Samples';

function LiveSwitch(props: Partial<SwitchProps>) {
  const [value, setValue] = useState(props.value ?? true);
  return <Switch aria-label="Dark theme" {...props} value={value} onChange={setValue} />;
}

export const switchSamples: Samples = {
  name: 'Switch',
  samples: {
    'On and off': () => [true, false].map((value) => <LiveSwitch key={String(value)} value={value} />),
    Disabled: () => [true, false].map((value) => <LiveSwitch key={String(value)} value={value} disabled />),
    Large: { onlyCurrent: true, draw: () => <LiveSwitch size={SwitchSize.Large} /> },
  },
};

function LiveCheckbox(props: Partial<CheckboxProps>) {
  const [value, setValue] = useState(props.value ?? false);
  return <Checkbox label="Guaranteed stop loss" {...props} value={value} onChange={setValue} />;
}

const products = ['Currencies', 'Metals', 'Indices'];

function LiveGroup(props: Partial<CheckboxesGroupProps>) {
  const [values, setValues] = useState([0]);
  return <CheckboxesGroup label="Products" options={products} {...props} values={values} onChange={setValues} />;
}

export const checkboxSamples: Samples = {
  name: 'Checkbox',
  samples: {
    'With a label': () => <LiveCheckbox />,
    Disabled: () => [true, false].map((value) => <LiveCheckbox key={String(value)} value={value} disabled />),
    'One line and several': () =>
      [false, true].map((isMultiline) => (
        <LiveCheckbox
          key={String(isMultiline)}
          label="I have read and understood the conditions"
          textMaxWidth={140}
          isMultiline={isMultiline}
        />
      )),
    Group: () => <LiveGroup />,
    'Group in a row': () => <LiveGroup isHorizontalLayout />,
  },
};

function LiveRadios(props: Partial<RadioButtonsGroupProps>) {
  const [value, setValue] = useState<number>();
  return <RadioButtonsGroup label="Product" options={products} {...props} value={value} onChange={setValue} />;
}

export const radioButtonsGroupSamples: Samples = {
  name: 'Radio buttons group',
  samples: {
    'In a column': () => <LiveRadios />,
    'In a row': () => <LiveRadios isHorizontalLayout />,
    Disabled: () => <RadioButtonsGroup label="Product" options={products} value={1} disabled />,
  },
};

export const labelSamples: Samples = {
  name: 'Label',
  samples: {
    Plain: () => <Label>Amount</Label>,
    'With slots': () => (
      <Label slotLeft={<Icon name={IconName.Info} size={16} />} slotRight={<Icon name={IconName.Edit} size={16} />}>
        Amount
      </Label>
    ),
    Disabled: () => <Label disabled>Amount</Label>,
  },
};
