import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { type HostOptions } from '~host';
import { type Sandbox, type SceneOptions } from '~sandbox';
import { PortalErrorPage } from '../../host/portal/pages/PortalErrorPage';
import { routes } from '../../host/portal/routes';
import { connectAppToSandbox } from '../connectAppToSandbox';
import { PortalPages } from '../PortalPages';
import { renderHost } from '../renderRootScreen';
import { setUpFundingTest } from '../setUpFundingTest';

export type OpenPage = { forward: (ms: number, step?: number) => Promise<void>; isSignedOut: () => boolean };

/** Page under test. `open` opens the page, and calls `startOutage` when the outage should start. */
export type TestedPage = {
  scene?: SceneOptions;
  open: (sandbox: Sandbox, startOutage: () => void) => Promise<OpenPage>;
  /** Whether rejected tokens sign the user out on this page. */
  signsOut?: boolean;
  /** Whether the surrounding screen is loaded before the outage. */
  isNestedPage?: boolean;
};

export type TestedScreenOptions = Pick<HostOptions, 'account' | 'flags'> & SceneOptions & Pick<TestedPage, 'signsOut'>;

/**
 * Tests a root screen that is opened during an outage. With `buttons`, opens the screen first and presses them one
 * after the other. The outage then starts before the last one is pressed.
 */
export const createRootScreenPage = (
  name: string,
  { account = 'Live USD', flags, signsOut, ...scene }: TestedScreenOptions = {},
  ...buttons: string[]
): TestedPage => ({
  scene,
  signsOut,
  isNestedPage: buttons.length > 0,
  async open(sandbox, startOutage) {
    const { forward } = connectAppToSandbox(sandbox);
    const host = await renderHost({ account, screen: name, url: sandbox.url, ...(flags && { flags }) }, () => {
      if (buttons.length === 0) startOutage();
    });
    for (const [index, button] of buttons.entries()) {
      await forward(3000);
      if (index === buttons.length - 1) startOutage();
      pressButtonOrText(button);
    }
    return { forward, isSignedOut: () => !host.getView().signedIn };
  },
});

/** Presses the first button or text with this name. */
function pressButtonOrText(name: string) {
  const target = [screen.queryAllByRole('button', { name }), screen.queryAllByText(name)].flat().at(0);
  if (!target) throw new Error(`There is no button or text "${name}"`);
  fireEvent.press(target);
}

/** Tests the portal page at a path below "/portal". */
export const createPortalPage = (
  path: string,
  { signsOut, ...scene }: SceneOptions & Pick<TestedPage, 'signsOut'> = {},
): TestedPage => ({
  scene,
  signsOut,
  async open(sandbox, startOutage) {
    const { forward, logout, render } = await setUpFundingTest({ hostType: 'portal', sandbox });
    startOutage();
    render(<PortalWindow start={path} />);
    return { forward, isSignedOut: () => logout.mock.calls.length > 0 };
  },
});

/** If a page can't be loaded, the portal shows an error page with a button that reloads the first page. */
function PortalWindow({ start }: { start: string }) {
  const [reloadCount, setReloadCount] = useState(0);
  const failure = { path: '/error', page: <PortalErrorPage onReload={() => setReloadCount(reloadCount + 1)} /> };
  return <PortalPages key={reloadCount} start={start} pages={[failure, ...routes]} />;
}
