/*
 * Defines the gallery samples for switches, checkboxes, radio buttons and labels. The switches,
 * checkboxes and groups take their value from props and report changes, so small wrappers hold
 * that value in React state and make the samples respond to presses. The wrappers spread the
 * sample's props after their own defaults but before the value and the change handler. A sample
 * can therefore replace a label, but it can't disconnect the control from its state.
 */
import { useState } from 'react';
import { Checkbox, type CheckboxProps } from '../../controls/checkbox/Checkbox';
import { CheckboxesGroup, type CheckboxesGroupProps } from '../../controls/checkbox/CheckboxesGroup';
import { Label } from '../../controls/label/Label';
import { RadioButtonsGroup, type RadioButtonsGroupProps } from '../../controls/radio-buttons-group/RadioButtonsGroup';
import { Switch, type SwitchProps } from '../../controls/switch/Switch';
import { SwitchSize } from '../../controls/switch/SwitchSize';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { type ComponentSamples } from '../ComponentSamples';

function StatefulSwitch(props: Partial<SwitchProps>) {
  const { lang } = useLocale();
  // `??` keeps an explicit `false`, so a sample can start switched off. Without a value, as in
  // "Large", the switch starts on. Later changes of the prop have no effect, because React uses
  // the argument only on the first render.
  const [value, setValue] = useState(props.value ?? true);
  return <Switch aria-label={lang('guaranteed_stop_loss')} {...props} value={value} onChange={setValue} />;
}

export const switchSamples: ComponentSamples = {
  name: 'Switch',
  samples: {
    'On and off': () => [true, false].map((value) => <StatefulSwitch key={String(value)} value={value} />),
    // `disabled` reaches the switch through the spread props.
    Disabled: () => [true, false].map((value) => <StatefulSwitch key={String(value)} value={value} disabled />),
    Large: { isOnlyInCurrentDesign: true, render: () => <StatefulSwitch size={SwitchSize.Large} /> },
  },
};

function StatefulCheckbox(props: Partial<CheckboxProps>) {
  const { lang } = useLocale();
  // Unlike the switch, a checkbox without a value starts unchecked.
  const [value, setValue] = useState(props.value ?? false);
  return <Checkbox label={lang('guaranteed_stop_loss')} {...props} value={value} onChange={setValue} />;
}

/**
 * Supplies the same label and options to both kinds of group. It calls a hook, so it may be called
 * only while a component renders. The options are plain strings and the groups' values are
 * numbers, so changing the order here changes what a selected number refers to.
 */
function useOrderLevelOptions() {
  const { lang } = useLocale();
  return { label: lang('risk_management'), options: [lang('stop_loss'), lang('take_profit'), lang('trailing_stop')] };
}

function StatefulCheckboxesGroup(props: Partial<CheckboxesGroupProps>) {
  const levels = useOrderLevelOptions();
  // Several options can be selected, so the state is an array. It starts with one entry, 0.
  const [values, setValues] = useState([0]);
  return (
    <Box style={{ maxWidth: '100%' }}>
      <CheckboxesGroup {...levels} {...props} values={values} onChange={setValues} />
    </Box>
  );
}

export const checkboxSamples: ComponentSamples = {
  name: 'Checkbox',
  samples: {
    'With a label': () => <StatefulCheckbox />,
    Disabled: () => [true, false].map((value) => <StatefulCheckbox key={String(value)} value={value} disabled />),
    'Single-line and multi-line labels': ({ lang }) =>
      [false, true].map((isMultiline) => (
        <StatefulCheckbox
          key={String(isMultiline)}
          label={lang('disable2fa_general_info')}
          textMaxWidth={140}
          isMultiline={isMultiline}
        />
      )),
    Group: () => <StatefulCheckboxesGroup />,
    'Horizontal group': () => <StatefulCheckboxesGroup isHorizontalLayout />,
  },
};

function StatefulRadioButtonsGroup(props: Partial<RadioButtonsGroupProps>) {
  const levels = useOrderLevelOptions();
  // Starts as `undefined`, so the sample shows the group before a choice has been made.
  const [value, setValue] = useState<number>();
  return (
    <Box style={{ maxWidth: '100%' }}>
      <RadioButtonsGroup {...levels} {...props} value={value} onChange={setValue} />
    </Box>
  );
}

export const radioButtonsGroupSamples: ComponentSamples = {
  name: 'Radio buttons group',
  samples: {
    'In a column': () => <StatefulRadioButtonsGroup />,
    'In a row': () => <StatefulRadioButtonsGroup isHorizontalLayout />,
    // Calling a hook here works because `Section` renders each sample as a component instead of
    // calling it as a function. The value is fixed, so no state is needed.
    Disabled: () => <RadioButtonsGroup {...useOrderLevelOptions()} value={1} disabled />,
  },
};

export const labelSamples: ComponentSamples = {
  name: 'Label',
  samples: {
    Plain: ({ lang }) => <Label>{lang('amount')}</Label>,
    'With slots': ({ lang }) => (
      <Label slotLeft={<Icon name={IconName.Info} size={16} />} slotRight={<Icon name={IconName.Edit} size={16} />}>
        {lang('amount')}
      </Label>
    ),
    Disabled: ({ lang }) => <Label disabled>{lang('amount')}</Label>,
  },
};
