/*
 * Renders editable samples of text, password, number, currency, date and select fields. The inputs
 * are controlled, so small wrapper components hold the value in React state, pass it down and take
 * changes back through the state setter. The exported objects map a sample title to a function, or
 * to an object with a render function, that returns wrappers with varying props. As state lives in
 * the wrapper instance, fields shown side by side do not affect one another.
 */
import { useState } from 'react';
import {
  InputRoundCorners,
  InputSize,
  InputStatus,
  InputType,
  InputValueAligment,
  InputVariant,
} from '../../controls/input/enumerations';
import { Input } from '../../controls/input/Input';
import { type InputCurrencyProps } from '../../controls/input/InputCurrency';
import { InputDate } from '../../controls/input/InputDate';
import { type InputDateProps } from '../../controls/input/InputDateProps';
import { type InputNumberProps } from '../../controls/input/InputNumber';
import { type InputSelectProps } from '../../controls/input/InputSelect';
import { type InputTextProps } from '../../controls/input/InputText';
import { Box } from '../../foundations/box/Box';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { useLocale } from '../../foundations/locale/useLocale';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Fixes the width at 220 so that fields of different sizes and variants line up and can be
 * compared.
 */
const NarrowBox = ({ children }: { children: React.ReactNode }) => <Box style={{ width: 220 }}>{children}</Box>;

/**
 * The order of attributes decides who wins: the label and placeholder come before the spread, so a
 * sample can replace them, while type, value and onChange come after it, so the local state stays
 * in control even if a caller passes its own.
 */
function StatefulTextInput({
  type = InputType.Text,
  ...props
}: Partial<InputTextProps> & { type?: InputType.Text | InputType.Password }) {
  const { lang } = useLocale();
  // A passed value is just the starting text; later changes to the prop are ignored by useState.
  // The empty string keeps the input controlled when no value is given.
  const [value, setValue] = useState(props.value ?? '');
  return (
    <NarrowBox>
      <Input
        aria-label={lang('currency')}
        placeholder={lang('currency')}
        {...props}
        type={type}
        value={value}
        onChange={setValue}
      />
    </NarrowBox>
  );
}

/**
 * Works like the text wrapper, but numeric limits such as precision, step, min and max pass
 * straight through to the input.
 */
function StatefulNumberInput(props: Partial<InputNumberProps>) {
  const { lang } = useLocale();
  // May be undefined, which stands for an empty field, so no fallback to 0 is made here.
  const [value, setValue] = useState(props.value);
  return (
    <NarrowBox>
      <Input aria-label={lang('amount')} {...props} type={InputType.Number} value={value} onChange={setValue} />
    </NarrowBox>
  );
}

function StatefulCurrencyInput(props: Partial<InputCurrencyProps>) {
  const { lang } = useLocale();
  // Starts from a fixed amount instead of props.value, so the currency samples differ just in
  // their code, sign and size. The explicit type admits undefined for a cleared field.
  const [value, setValue] = useState<number | undefined>(1234.5);
  return (
    <NarrowBox>
      <Input aria-label={lang('amount')} {...props} type={InputType.Currency} value={value} onChange={setValue} />
    </NarrowBox>
  );
}

function StatefulDateInput(props: Partial<InputDateProps>) {
  const { lang } = useLocale();
  // Dates travel as year-month-day strings. This start value lies inside the range from 2025-01-01
  // to 2025-01-31 used by the sample with limits, so that sample opens with a date within its
  // bounds.
  const [value, setValue] = useState('2025-01-15');
  return (
    <NarrowBox>
      <InputDate aria-label={lang('created')} {...props} value={value} onChange={setValue} />
    </NarrowBox>
  );
}

const sizes = [InputSize.Large, InputSize.Medium, InputSize.Small];
const primaryVariants = [InputVariant.Primary, InputVariant.PrimaryBordered];

/**
 * Calls useTheme, so it has to run as part of a React render. The tinted background comes from the
 * theme, which lets these two variants be seen on the kind of surface they are shown for.
 */
function SecondaryTextInputs() {
  const { colors } = useTheme();
  return (
    <Box flex={{ gap: 12 }} style={{ padding: 16, borderRadius: 8, backgroundColor: colors.backgroundSecondary }}>
      {[InputVariant.Secondary, InputVariant.SecondaryBordered].map((variant) => (
        <StatefulTextInput key={variant} variant={variant} placeholder={variant} />
      ))}
    </Box>
  );
}

export const inputSamples: ComponentSamples = {
  name: 'Input',
  samples: {
    Sizes: () => sizes.map((size) => <StatefulTextInput key={size} size={size} />),
    Variants: () =>
      primaryVariants.map((variant) => <StatefulTextInput key={variant} variant={variant} placeholder={variant} />),
    'Variants for tinted surfaces': SecondaryTextInputs,
    Transparent: {
      isOnlyInCurrentDesign: true,
      render: () => <StatefulTextInput variant={InputVariant.Transparent} />,
    },
    // Iterates over the enumeration, so a status added there appears here without an edit. The
    // status doubles as the field's text, which labels the sample.
    Statuses: ({ lang }) =>
      Object.values(InputStatus).map((status) => (
        <StatefulTextInput key={status} status={status} value={status} supportingText={lang('not_enough_margin')} />
      )),
    'Long supporting text': ({ lang }) => <StatefulTextInput supportingText={lang('disable2fa_general_info')} />,
    'Round corners': () =>
      Object.values(InputRoundCorners).map((corners) => (
        <StatefulTextInput key={corners} roundCorners={corners} placeholder={corners} />
      )),
    'With slots': ({ lang }) => (
      <StatefulTextInput placeholder={lang('icon_search')} slotLeft={<Icon name={IconName.Search} size={20} />} />
    ),
    // The type given here overrides the wrapper's default of plain text; the union in its props
    // admits no other kinds of input.
    Password: () =>
      sizes.map((size) => <StatefulTextInput key={size} type={InputType.Password} size={size} value="secret" />),
  },
};

export const numberInputSamples: ComponentSamples = {
  name: 'Number input',
  samples: {
    'Two decimals': () => <StatefulNumberInput value={1234.5} />,
    'Five decimals, arrow keys': () => <StatefulNumberInput value={1.0851} precision={5} step={0.0001} min={0} />,
    'Trailing zeros': () => <StatefulNumberInput value={1234.5} showTrailingZeros />,
    'Whole numbers from 1 to 20': () => (
      <StatefulNumberInput value={3} precision={0} min={1} max={20} step={1} valueAligment={InputValueAligment.Left} />
    ),
    Disabled: () => <StatefulNumberInput value={100} status={InputStatus.Disabled} />,
  },
};

export const currencyInputSamples: ComponentSamples = {
  name: 'Currency input',
  samples: {
    'Sign and code': () =>
      ['USD', 'EUR', 'CHF'].map((code) => <StatefulCurrencyInput key={code} currencyCode={code} />),
    'Code only': () => <StatefulCurrencyInput currencyCode="PLN" showCurrencySign={false} size={InputSize.Large} />,
  },
};

export const dateInputSamples: ComponentSamples = {
  name: 'Date input',
  samples: {
    Sizes: () => sizes.map((size) => <StatefulDateInput key={size} size={size} />),
    'In January 2025': () => (
      <StatefulDateInput min="2025-01-01" max="2025-01-31" variant={InputVariant.PrimaryBordered} />
    ),
    Disabled: () => <StatefulDateInput status={InputStatus.Disabled} />,
  },
};

/**
 * Uses one string as both value and label: createOptions('BTC', 'ETH') gives two options, the
 * first being value BTC with label BTC.
 */
const createOptions = (...values: string[]) => values.map((value) => ({ value, label: value }));

/**
 * The selection is an array of values even when one item can be chosen, so the single and multiple
 * samples share this state.
 */
function StatefulSelectInput(props: Partial<InputSelectProps>) {
  const { lang } = useLocale();
  const [value, setValue] = useState(props.value ?? []);
  // Mixes both shapes of entry: a group carries an array of options as its value, while a plain
  // option carries a string. It is built during render because the group labels come from the
  // current language.
  const currencies = [
    { label: lang('currency'), value: createOptions('EUR', 'GBP', 'CHF', 'PLN', 'USD') },
    { label: lang('crypto'), value: createOptions('BTC', 'ETH') },
    { value: 'JPY', label: 'JPY', disabled: true },
  ];
  return (
    <NarrowBox>
      <Input
        aria-label={lang('currency')}
        drawerTitle={lang('currency')}
        placeholder={lang('select')}
        options={currencies}
        {...props}
        type={InputType.Select}
        value={value}
        onChange={setValue}
      />
    </NarrowBox>
  );
}

export const selectInputSamples: ComponentSamples = {
  name: 'Select input',
  samples: {
    'Single selection': () =>
      sizes.map((size) => <StatefulSelectInput key={size} size={size} variant={InputVariant.PrimaryBordered} />),
    'Multiple selection': () => <StatefulSelectInput multiselect value={['EUR', 'GBP', 'CHF', 'USD']} />,
    Statuses: ({ lang }) =>
      [InputStatus.Invalid, InputStatus.Disabled].map((status) => (
        <StatefulSelectInput key={status} status={status} value={['EUR']} supportingText={lang('profit_currency')} />
      )),
  },
};
