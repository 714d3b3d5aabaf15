/*
 * Renders the panels for adding an account. Both hold no state and report through a callback
 * whether an account was created, which is false on every path here. The parent has to unmount
 * them to close them.
 */
import { NamedPanel } from '~/app-shell/store';
import { Button, ButtonSize, ButtonType, Modal, Text } from '~/design-system/hub';

export type HalvixAddNewAccountFormProps = { onExit: (created: boolean) => void };

export const HalvixAddNewAccountForm = ({ onExit }: HalvixAddNewAccountFormProps) => (
  <NamedPanel name="New account" onClose={() => onExit(false)} />
);

type AddMt5AccountProps = { onClose: (created: boolean) => void; popCustomerServiceModal: () => void };

/** The same over a page of the portal. */
export function AddMt5Account({ onClose, popCustomerServiceModal }: AddMt5AccountProps) {
  // Closes this modal first, so that the customer service modal doesn't open while this one is
  // still requested.
  const askService = () => {
    onClose(false);
    popCustomerServiceModal();
  };
  return (
    <Modal visible title="New account" showCloseButton onClose={() => onClose(false)}>
      <Text>Until this form is there, our customer service opens the account for you.</Text>
      <Button title="Contact Us" type={ButtonType.Secondary} size={ButtonSize.Medium} onPress={askService} />
    </Modal>
  );
}
