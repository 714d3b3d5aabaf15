import { useLocale } from '~/design-system';
import { InputStatus, InputVariant, Tooltip, TooltipPlacement, TooltipType } from '~/design-system/funding';
import { type FieldRule } from '../countryRules';
import { InputWithLabel } from './InputWithLabel';

type Props = {
  testID: string;
  rule: FieldRule;
  value: string | null;
  onChange: (text: string | null) => void;
  /** The back end has refused what stands here. */
  isRefused?: boolean;
};

/** A field that a country asks for. What breaks its rule is told while it is typed; an empty field is not wrong yet. */
export function ValidatedInput({ testID, rule, value, onChange, isRefused = false }: Props) {
  const { lang } = useLocale();
  const isInvalid = !!value && !rule.isValid(value);
  return (
    <Tooltip
      active={isInvalid}
      type={TooltipType.Error}
      placement={TooltipPlacement.Bottom}
      content={lang(rule.validationMessage)}
      // Several fields may break the same rule at once, and each is heard.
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
