/*
 * Shows toasts and tooltips in the gallery, both as fixed examples and as ones that appear on a
 * press. Pressed buttons send their toasts through the useToasts hook to the provider around them,
 * which is a local one, so the messages stay within the sample. Most tooltip samples are held open
 * by a constant active flag, and their margins keep space free for the bubble.
 */
import { useState, type ReactNode } from 'react';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Box } from '../../foundations/box/Box';
import { useLocale } from '../../foundations/locale/useLocale';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { ToastAlignment, ToastPlacement, ToastSeverity } from '../../overlays/toast/enumerations';
import { type ToastMessage } from '../../overlays/toast/ToastContext';
import { ToastItem } from '../../overlays/toast/ToastItem';
import { ToastProvider } from '../../overlays/toast/ToastProvider';
import { useToasts } from '../../overlays/toast/useToasts';
import { TooltipArrowPlacement, TooltipPlacement, TooltipType } from '../../overlays/tooltip/enumerations';
import { Tooltip } from '../../overlays/tooltip/Tooltip';
import { TooltipContentText } from '../../overlays/tooltip/TooltipContentText';
import { TooltipInPortal } from '../../overlays/tooltip/TooltipInPortal';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Must be rendered inside a ToastProvider, as ToastArea does. The remaining props are spread over
 * the defaults, so a sample can change the placement, add a severity or set a timeout.
 */
function ShowToastButton({ title, ...toast }: Partial<ToastMessage> & { title: string }) {
  const { lang } = useLocale();
  const toasts = useToasts();
  const [count, setCount] = useState(1);
  const showToast = () => {
    // Title and count together make the id differ between buttons and between presses: "Centred
    // 1", then "Centred 2". With a repeated id, two toasts could not be told apart.
    const id = `${title} ${count}`;
    // The new count takes effect with the next render, so the message below still uses the same
    // number as the id.
    setCount(count + 1);
    toasts.show({
      id,
      message: `${lang('order_placed')} (${count})`,
      placement: ToastPlacement.Bottom,
      ...toast,
    });
  };
  return <Button fit type={ButtonType.Bordered} size={ButtonSize.Medium} title={title} onPress={showToast} />;
}

/** Toasts appear at the edges of their provider, so this sample has its own container. */
function ToastArea({ children }: { children: ReactNode }) {
  // The border uses a theme colour and marks the edges of the area, which makes it visible where a
  // toast is aligned.
  const { colors } = useTheme();
  return (
    <Box
      style={{
        width: '100%',
        height: 320,
        justifyContent: 'center',
        borderWidth: 1,
        borderColor: colors.borderPrimary,
      }}
    >
      <ToastProvider>
        <Box flex={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 }}>{children}</Box>
      </ToastProvider>
    </Box>
  );
}

export const toastSamples: ComponentSamples = {
  name: 'Toast',
  samples: {
    // The added undefined shows a toast without a severity, and 'none' stands in for it as the
    // React key. These items are rendered directly instead of being shown through the hook, so
    // they stay in place and can share one id.
    Severities: ({ lang }) =>
      [...Object.values(ToastSeverity), undefined].map((severity) => (
        <Box key={severity ?? 'none'} style={{ width: 340, maxWidth: '100%' }}>
          <ToastItem
            id="sample"
            placement={ToastPlacement.Bottom}
            severity={severity}
            timeout={0}
            message={lang('order_placed')}
            action={{ label: lang('icon_show'), onPress: () => undefined }}
          />
        </Box>
      )),
    'Shown on press': () => (
      <ToastArea>
        <ShowToastButton title="Centred" severity={ToastSeverity.Success} timeout={5000} />
        <ShowToastButton
          title="At the top, without a timeout"
          placement={ToastPlacement.Top}
          alignment={ToastAlignment.Left}
          timeout={0}
        />
        <ShowToastButton title="Right" severity={ToastSeverity.Error} alignment={ToastAlignment.Right} timeout={5000} />
      </ToastArea>
    ),
  },
};

/**
 * The tooltip does not open by itself here: the button flips the active flag, so one press shows
 * it and the next hides it.
 */
function StatefulTooltip() {
  const { lang } = useLocale();
  const [active, setActive] = useState(false);
  return (
    <Tooltip type={TooltipType.Info} active={active} content={lang('market_closed_message')}>
      <Button fit type={ButtonType.Bordered} title="Press for a tooltip" onPress={() => setActive(!active)} />
    </Tooltip>
  );
}

export const tooltipSamples: ComponentSamples = {
  name: 'Tooltip',
  samples: {
    // Active is set without any state, so the tooltips are open from the start. The large top
    // margin separates a bubble from what stands above it, while the samples placed at the bottom
    // have their margin below instead.
    Types: ({ lang }) =>
      Object.values(TooltipType).map((type) => (
        <Box key={type} margin={[8, 1, 1]} style={{ width: 180 }}>
          <Tooltip active type={type} title={type} content={lang('not_enough_margin')}>
            <Text>{lang('amount')}</Text>
          </Tooltip>
        </Box>
      )),
    'Below, with the arrow on the left': ({ lang }) => (
      <Box margin={[0, 0, 6]} style={{ width: 180 }}>
        <Tooltip
          active
          type={TooltipType.Error}
          placement={TooltipPlacement.Bottom}
          arrowPlacement={TooltipArrowPlacement.Left}
          content={lang('not_enough_margin')}
        >
          <Text>{lang('amount')}</Text>
        </Tooltip>
      </Box>
    ),
    'With its own width and a button': ({ lang }) => (
      <Box margin={[0, 0, 15]}>
        <Tooltip
          active
          type={TooltipType.Info}
          placement={TooltipPlacement.Bottom}
          arrowPlacement={20}
          contentWidth={260}
          content={() => (
            <TooltipContentText type={TooltipType.Info}>{lang('market_closed_message')}</TooltipContentText>
          )}
          button={<Button fit size={ButtonSize.Small} title={lang('learn_more')} />}
        >
          <Text>{lang('amount')}</Text>
        </Tooltip>
      </Box>
    ),
    'Shown on press': StatefulTooltip,
    'Not clipped by other elements': ({ lang }) => (
      <TooltipInPortal
        useTooltipContentWidth
        type={TooltipType.InfoDark}
        placement={TooltipPlacement.Bottom}
        content={lang('demo_prices_delayed_message')}
      >
        <Text>{lang('price')}</Text>
      </TooltipInPortal>
    ),
  },
};
