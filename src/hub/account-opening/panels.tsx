import { NamedPanel } from '~/app-shell/store';
import { Modal, Text } from '~/design-system/hub';

export type HalvixAddNewAccountFormProps = { onExit: (created: boolean) => void };

export const HalvixAddNewAccountForm = ({ onExit }: HalvixAddNewAccountFormProps) => (
  <NamedPanel name="New account" onClose={() => onExit(false)} />
);

/** The same over a page of the portal. */
export const AddMt5Account = ({ onClose }: { onClose: (created: boolean) => void }) => (
  <Modal visible title="New account" showCloseButton onClose={() => onClose(false)}>
    <Text>This form is still to come.</Text>
  </Modal>
);
