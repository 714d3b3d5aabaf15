import { type ComponentType, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import * as registry from '~/root-screens';
import { DoubleTapShield, useDismissHandler } from '~/design-system';
import { pressBackButton, registerBackHandler } from '~/platform/backButton';
import { getHostSettings, type Host, type MountedScreen } from '../createHost';
import { polishDivision } from '../divisions';
import { getScreenTitle, isHostPage, rootScreens } from '../screens';
import { defaultSettings } from '../settings';
import { TextMessages } from '../TextMessages';
import { useHostView } from '../useHostView';
import { NativeAppPage } from './NativeAppPage';
import { FullPageMessage } from './FullPageMessage';
import { TitleBar } from './TitleBar';

const registeredScreens = registry.rootScreens as unknown as Record<string, ComponentType<Record<string, unknown>>>;

/** The host's stack of screens. As on a phone, a new screen opens on top of the one that requested it. */
export function Phone({ host }: { host: Host }) {
  const view = useHostView(host);
  const { phase, signedIn, screens, home, state } = view;

  useEffect(() => {
    document.documentElement.dataset.theme = state.theme;
    document.documentElement.lang = state.locale;
    // Disable the browser's automatic translation. It would replace the text nodes of the prices, so the prices would
    // no longer update.
    document.documentElement.translate = false;
  }, [state.theme, state.locale]);

  if (phase === 'failed')
    return (
      <FullPageMessage
        text="The back ends aren't responding. Are they running?"
        action="Try again"
        onAction={() => host.start()}
      />
    );
  if (phase === 'starting') return null;
  if (!signedIn) return <FullPageMessage text="You are signed out." action="Sign in" onAction={() => host.signIn()} />;
  if (screens.length === 0)
    return (
      <FullPageMessage
        text={`${getScreenTitle(home.screen)} has closed.`}
        action="Open again"
        onAction={() => host.open(home.screen, { ...home.properties })}
      />
    );
  return (
    <>
      {screens.map((screen, index) => (
        <ScreenLayer
          key={screen.key}
          screen={screen}
          host={host}
          first={index === 0}
          top={index === screens.length - 1}
        />
      ))}
      {getHostSettings(view).division === polishDivision && <TextMessages />}
    </>
  );
}

type ScreenLayerProps = { screen: MountedScreen; host: Host; first: boolean; top: boolean };

function ScreenLayer({ screen, host, first, top }: ScreenLayerProps) {
  const layer = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (first) return;
    const previousFocus = document.activeElement;
    layer.current?.focus({ preventScroll: true });
    return () => {
      if (previousFocus instanceof HTMLElement) previousFocus.focus({ preventScroll: true });
    };
  }, [first]);

  // The back button closes this screen instead of a drawer or sheet that is still open below it.
  useDismissHandler(pressBackButton, !first);
  // Use a layout effect to register this handler before the screen's own handlers, because the last registered handler
  // is called first.
  useLayoutEffect(() => {
    if (first) return undefined;
    const button = registerBackHandler(() => host.closeTopScreen());
    button.setSteps(1);
    return () => button.stop();
  }, [first, host]);

  // Ignores an accidental second tap on the button that opened this screen or closed the one above it.
  const [isAfterPress, setIsAfterPress] = useState(!first);
  if (!top && !isAfterPress) setIsAfterPress(true);

  const close = first ? undefined : () => host.closeTopScreen();
  return (
    <div ref={layer} className={first ? 'layer' : 'layer layer-rising'} tabIndex={-1} inert={!top}>
      <ScreenContent screen={screen} host={host} onBack={close} />
      {top && isAfterPress && <DoubleTapShield />}
    </div>
  );
}

type ScreenContentProps = { screen: MountedScreen; host: Host; onBack: (() => void) | undefined };

function ScreenContent({ screen, host, onBack }: ScreenContentProps) {
  const { name, properties, height } = screen;
  if (isHostPage(name)) return <NativeAppPage screen={screen} host={host} />;
  const Screen = registeredScreens[name];
  if (!Screen || !Object.hasOwn(registeredScreens, name)) {
    const openApp = () => host.applySettings({ screen: defaultSettings.screen });
    return <FullPageMessage text={`There is no screen “${name}”.`} action="Open the trading app" onAction={openApp} />;
  }

  const { frame, title } = rootScreens[name] ?? { frame: 'full', title: name };
  const content = <Screen {...properties} />;
  if (frame === 'full') return <div className="root-screen">{content}</div>;
  return (
    <>
      <TitleBar title={title} onBack={onBack} />
      {frame === 'page' ? (
        <div className="root-screen">{content}</div>
      ) : (
        <EmbeddedBlock height={height}>{content}</EmbeddedBlock>
      )}
    </>
  );
}

/** Screen embedded in one of the host's own pages. The rest of the page consists of placeholders. */
function EmbeddedBlock({ height, children }: { height: number | undefined; children: ReactNode }) {
  return (
    <div className="block-page">
      <div className="root-screen block" style={{ height }}>
        {children}
      </div>
      {height === 0 && <p>This block has nothing to show.</p>}
      <div className="hint" />
      <div className="hint" />
      <div className="hint" />
    </div>
  );
}
