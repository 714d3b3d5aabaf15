import { useState } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { InputType } from '../../controls/input/enumerations';
import { Input } from '../../controls/input/Input';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { IllustrationName } from '../../foundations/illustrations/IllustrationName';
import { TextAlign } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { HighSeverityDualActionDialog, RegularSeveritySingleActionDialog } from '../../overlays/dialog/variants';
import { Drawer } from '../../overlays/drawer/Drawer';
import { DrawerPlacement } from '../../overlays/drawer/DrawerPlacement';
import { ModalLayoutDirection, ModalSize } from '../../overlays/modal/enumerations';
import { Modal } from '../../overlays/modal/Modal';
import { type ModalProps } from '../../overlays/modal/ModalContext';
import { ModalProvider } from '../../overlays/modal/ModalProvider';
import { StaticMessage } from '../../overlays/static-message/StaticMessage';
import { type Samples } from '../Samples';

const long = 'An order that can be filled in parts shows what is left of it. '.repeat(40);
const colours = ['Red', 'Green', 'Blue'].map((label) => ({ value: label, label }));

function OpenButton({ title, onPress }: { title: string; onPress: () => void }) {
  return <Button fit type={ButtonType.Bordered} size={ButtonSize.Medium} title={title} onPress={onPress} />;
}

function LiveModal({ button, children, ...props }: Partial<ModalProps> & { button: string }) {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <ModalProvider>
      <OpenButton title={button} onPress={() => setVisible(true)} />
      <Modal {...props} visible={visible} onClose={close}>
        {children}
      </Modal>
    </ModalProvider>
  );
}

function Choice() {
  const [value, setValue] = useState<string[]>([]);
  return <Input type={InputType.Select} aria-label="Colour" options={colours} value={value} onChange={setValue} />;
}

const footerButtons = [
  { title: 'Save', onPress: () => undefined },
  { title: 'Discard', type: ButtonType.Tertiary, onPress: () => undefined },
];

export const modalSamples: Samples = {
  name: 'Modal',
  samples: {
    'With a list inside': () => (
      <LiveModal button="Colour" title="Choose a colour" description="Step 1" closeOnTouchOverlay>
        <Choice />
      </LiveModal>
    ),
    'Long, with buttons': () => (
      <LiveModal
        button="Long text"
        title="Terms"
        size={ModalSize.Medium}
        footerButtons={footerButtons}
        footerButtonsDirection={ModalLayoutDirection.Horizontal}
        onBack={() => undefined}
        onInfo={() => undefined}
      >
        <Text>{long}</Text>
      </LiveModal>
    ),
    'Over another': () => (
      <LiveModal button="Two modals" title="First" size={ModalSize.Medium}>
        <LiveModal button="Open the second" title="Second">
          <Text>On top of the first</Text>
        </LiveModal>
      </LiveModal>
    ),
  },
};

/** A drawer covers the area in which it stands. */
function LiveDrawer({ placement, title }: { placement: DrawerPlacement; title: string }) {
  const [expanded, setExpanded] = useState(false);
  const close = () => setExpanded(false);
  return (
    <Box style={{ width: 340, height: 240 }}>
      <OpenButton title={title} onPress={() => setExpanded(true)} />
      <Drawer aria-label={title} placement={placement} expanded={expanded} onBackdropPress={close}>
        <Box margin={[3, 2]} flex={{ gap: 16 }}>
          <Text>As high as its content</Text>
          <Button size={ButtonSize.Large} title="Close" onPress={close} />
        </Box>
      </Drawer>
    </Box>
  );
}

export const drawerSamples: Samples = {
  name: 'Drawer',
  samples: {
    'From the bottom': () => <LiveDrawer placement={DrawerPlacement.Bottom} title="Bottom drawer" />,
    'From the top': () => <LiveDrawer placement={DrawerPlacement.Top} title="Top drawer" />,
  },
};

export const dialogSamples: Samples = {
  name: 'Dialog',
  samples: {
    'High severity, two answers': () => (
      <Box style={{ width: 320 }}>
        <HighSeverityDualActionDialog
          acceptButtonTitle="Close trade"
          cancelButtonTitle="Keep it"
          onCancelButtonPress={() => undefined}
        >
          <Text align={TextAlign.Center}>Close 2 lots of Gold?</Text>
        </HighSeverityDualActionDialog>
      </Box>
    ),
    'Regular, with an icon': () => (
      <Box style={{ width: 320 }}>
        <RegularSeveritySingleActionDialog acceptButtonTitle="Done" headerIcon={IconName.AlertSuccess}>
          <Text align={TextAlign.Center}>Order placed</Text>
        </RegularSeveritySingleActionDialog>
      </Box>
    ),
  },
};

export const staticMessageSamples: Samples = {
  name: 'Static message',
  samples: {
    'With a picture and a button': () => (
      <Box style={{ width: 320, height: 360 }}>
        <StaticMessage
          illustrationName={IllustrationName.Search}
          illustrationWidth={150}
          illustrationHeight={150}
          primaryMessage="Nothing found"
          secondaryMessage="Try another word"
          actionButtonTitle="Search again"
          onPressCallback={() => undefined}
        />
      </Box>
    ),
  },
};
