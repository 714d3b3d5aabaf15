import { useLocale } from '~/design-system';
import { InputStatus, InputVariant, Tooltip, TooltipPlacement, TooltipType } from '~/design-system/funding';
import { type FieldRule } from '../countryRules';
import { InputWithLabel } from './InputWithLabel';

type Props = {
  testID: string;
  rule: FieldRule;
  value: string | null;
  onChange: (text: string | null) => void;
  /** Whether the back end has rejected the current value. */
  isRefused?: boolean;
};

/** Field that is validated as the user types. An empty field isn't marked as invalid. */
export function ValidatedInput({ testID, rule, value, onChange, isRefused = false }: Props) {
  const { lang } = useLocale();
  const isInvalid = !!value && !rule.isValid(value);
  return (
    <Tooltip
      active={isInvalid}
      type={TooltipType.Error}
      placement={TooltipPlacement.Bottom}
      content={lang(rule.validationMessage)}
      // Includes the label, because several fields may have the same error and screen readers announce each of them.
      announcement={`${lang(rule.label)}: ${lang(rule.validationMessage)}`}
    >
      <InputWithLabel
        secondaryLabelStyles
        testID={testID}
        label={lang(rule.label)}
        tooltip={rule.tooltip && lang(rule.tooltip)}
        required={rule.required}
        value={value}
        onChange={onChange}
        status={isInvalid || isRefused ? InputStatus.Invalid : InputStatus.Default}
        variant={InputVariant.SecondaryBordered}
      />
    </Tooltip>
  );
}
