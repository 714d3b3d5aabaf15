import { NamedPanel } from '~/app-shell/store';

export type HalvixAddNewAccountFormProps = { onExit: (created: boolean) => void };

export const HalvixAddNewAccountForm = ({ onExit }: HalvixAddNewAccountFormProps) => (
  <NamedPanel name="New account" onClose={() => onExit(false)} />
);
