/*
 * Shows the overlays: modals, drawers, dialogs and a static message. Modals and drawers start
 * closed, and wrappers hold a flag that a button sets and the overlay's close callback clears. The
 * dialogs and the static message are drawn in place inside sized boxes, with no open state of
 * their own here. Buttons with empty handlers are there for their looks and leave that flag
 * unchanged.
 */
import { useState } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { InputType } from '../../controls/input/enumerations';
import { Input } from '../../controls/input/Input';
import { Box } from '../../foundations/box/Box';
import { IconName } from '../../foundations/icons/IconName';
import { IllustrationName } from '../../foundations/illustrations/IllustrationName';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextAlign } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { HighSeverityDualActionDialog, RegularSeveritySingleActionDialog } from '../../overlays/dialog/dialogVariants';
import { Drawer } from '../../overlays/drawer/Drawer';
import { DrawerPlacement } from '../../overlays/drawer/DrawerPlacement';
import { ModalLayoutDirection, ModalSize } from '../../overlays/modal/enumerations';
import { Modal } from '../../overlays/modal/Modal';
import { type ModalProps } from '../../overlays/modal/ModalContext';
import { ModalProvider } from '../../overlays/modal/ModalProvider';
import { StaticMessage } from '../../overlays/static-message/StaticMessage';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Kept outside the component because the codes need no translation, so the same array is reused
 * between renders.
 */
const currencies = ['EUR', 'GBP', 'USD'].map((code) => ({ value: code, label: code }));

/**
 * Shared trigger for the modal and drawer samples, so both look alike; the caller's state decides
 * what a press opens.
 */
function OpenButton({ title, onPress }: { title: string; onPress: () => void }) {
  return <Button fit type={ButtonType.Bordered} size={ButtonSize.Medium} title={title} onPress={onPress} />;
}

/**
 * Joins a trigger button to a modal. Button is separated from the modal's props because it names
 * the trigger, and the remaining props go through unchanged. Visible and onClose follow the
 * spread, so a sample cannot bypass the local state.
 */
function StatefulModal({ button, children, ...props }: Partial<ModalProps> & { button: string }) {
  // Belongs to one instance. In the sample with two modals, a second StatefulModal is a child of
  // the first, with its own flag and its own provider, so closing the inner one leaves the outer
  // flag true.
  const [visible, setVisible] = useState(false);
  // Clears just this instance's flag. Footer buttons in the samples do not call it, so confirm and
  // cancel do not close the modal through this state; that is left to the modal's own onClose.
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

/**
 * A select list placed inside a modal, so one overlay can be tried above another. It is a separate
 * component because its selection needs state, which a plain sample function does not hold.
 */
function CurrencySelect() {
  const { lang } = useLocale();
  // The type argument is needed: an empty array literal alone would give the state no string
  // element type for the setter to accept.
  const [value, setValue] = useState<string[]>([]);
  return (
    <Input
      type={InputType.Select}
      aria-label={lang('currency')}
      placeholder={lang('select')}
      options={currencies}
      value={value}
      onChange={setValue}
    />
  );
}

/**
 * The samples vary size, alignment, footer and nesting. The long one repeats its message 20 times,
 * with a trailing space to separate the copies, to give the modal a tall body. Its back and info
 * handlers do nothing but are passed so that the modal receives both.
 */
export const modalSamples: ComponentSamples = {
  name: 'Modal',
  samples: {
    'With a select list': ({ lang }) => (
      <StatefulModal button="With a list" title={lang('currency')} description={lang('select')} closeOnTouchOverlay>
        <CurrencySelect />
      </StatefulModal>
    ),
    'Long, with buttons': ({ lang }) => (
      <StatefulModal
        button="Long text"
        title={lang('disable2fa_risk_disclosure_statement')}
        size={ModalSize.Medium}
        footerButtons={[
          { title: lang('confirm'), onPress: () => undefined },
          { title: lang('cancel'), type: ButtonType.Tertiary, onPress: () => undefined },
        ]}
        footerButtonsDirection={ModalLayoutDirection.Horizontal}
        onBack={() => undefined}
        onInfo={() => undefined}
      >
        <Text>{`${lang('disable2fa_message')} `.repeat(20)}</Text>
      </StatefulModal>
    ),
    'Large, with three buttons': ({ lang }) => (
      <StatefulModal
        button="Three buttons"
        title={lang('support_code_title')}
        titleAlign={TextAlign.Center}
        size={ModalSize.Large}
        footerButtons={[
          { title: lang('confirm'), onPress: () => undefined },
          { title: lang('cancel'), type: ButtonType.Secondary, onPress: () => undefined },
          { title: lang('learn_more'), type: ButtonType.Tertiary, onPress: () => undefined },
        ]}
        footerButtonsDirection={ModalLayoutDirection.Horizontal}
      >
        <Text align={TextAlign.Center}>{lang('support_code_info')}</Text>
      </StatefulModal>
    ),
    'Above another modal': ({ lang }) => (
      <StatefulModal button="Two modals" title={lang('take_profit')} size={ModalSize.Medium}>
        <StatefulModal button={lang('stop_loss')} title={lang('stop_loss')}>
          <Text>{lang('not_enough_margin')}</Text>
        </StatefulModal>
      </StatefulModal>
    ),
  },
};

/** Drawers cover their container, so this sample has its own. */
function StatefulDrawer({ placement, title }: { placement: DrawerPlacement; title: string }) {
  // The border colour used below comes from the theme, and the border makes the edges of the 340
  // by 240 area visible, so it is clear which container the drawer belongs to.
  const { lang } = useLocale();
  const { colors } = useTheme();
  // One flag joins three controls: the button in the container opens the drawer, while a press on
  // the backdrop or on the button inside the drawer closes it.
  const [expanded, setExpanded] = useState(false);
  const close = () => setExpanded(false);
  return (
    <Box style={{ width: 340, maxWidth: '100%', height: 240, borderWidth: 1, borderColor: colors.borderPrimary }}>
      <Box margin={[2]}>
        <OpenButton title={title} onPress={() => setExpanded(true)} />
      </Box>
      <Drawer aria-label={title} placement={placement} expanded={expanded} onBackdropPress={close}>
        <Box margin={[3, 2]} flex={{ gap: 16 }}>
          <Text>{lang('support_code_info')}</Text>
          <Button size={ButtonSize.Large} title={lang('close')} onPress={close} />
        </Box>
      </Drawer>
    </Box>
  );
}

/**
 * Both samples use the same wrapper and differ in placement and title; the title also serves as
 * the drawer's accessible label.
 */
export const drawerSamples: ComponentSamples = {
  name: 'Drawer',
  samples: {
    'From the bottom': () => <StatefulDrawer placement={DrawerPlacement.Bottom} title="Bottom drawer" />,
    'From the top': () => <StatefulDrawer placement={DrawerPlacement.Top} title="Top drawer" />,
  },
};

/**
 * The boxes hold the dialogs to a width of 320, and the maximum of 100% lets them shrink in a
 * narrower gallery. No state is involved, so pressing a button leaves the dialog on the page.
 */
export const dialogSamples: ComponentSamples = {
  name: 'Dialog',
  samples: {
    'High severity, two buttons': ({ lang }) => (
      <Box style={{ width: 320, maxWidth: '100%' }}>
        <HighSeverityDualActionDialog
          acceptButtonTitle={lang('cancel_order')}
          cancelButtonTitle={lang('dont_cancel')}
          onCancelButtonPress={() => undefined}
        >
          <Text align={TextAlign.Center}>{lang('cancel_limit_order')}</Text>
        </HighSeverityDualActionDialog>
      </Box>
    ),
    'Regular, with an icon': ({ lang }) => (
      <Box style={{ width: 320, maxWidth: '100%' }}>
        <RegularSeveritySingleActionDialog acceptButtonTitle={lang('done')} headerIcon={IconName.AlertSuccess}>
          <Text align={TextAlign.Center}>{lang('order_placed')}</Text>
        </RegularSeveritySingleActionDialog>
      </Box>
    ),
  },
};

/**
 * The box has an explicit height, 360, so the message has a known area to fill; the illustration
 * takes 150 by 150 of it.
 */
export const staticMessageSamples: ComponentSamples = {
  name: 'Static message',
  samples: {
    'With an illustration and a button': ({ lang }) => (
      <Box style={{ width: 320, maxWidth: '100%', height: 360 }}>
        <StaticMessage
          illustrationName={IllustrationName.Search}
          illustrationWidth={150}
          illustrationHeight={150}
          primaryMessage={lang('account_not_supported_title')}
          secondaryMessage={lang('account_not_supported_content')}
          actionButtonTitle={lang('login_create_account')}
          onPressCallback={() => undefined}
        />
      </Box>
    ),
  },
};
