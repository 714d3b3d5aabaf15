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

/** A page, and how one gets there. `begin` is called when the trouble is to begin. */
export type TestedPage = {
  scene?: SceneOptions;
  open: (sandbox: Sandbox, startOutage: () => void) => Promise<OpenPage>;
  /** Refused tokens end the login there. */
  signsOut?: boolean;
  /** The screen around it was there before the trouble. */
  isNestedPage?: boolean;
};

export type TestedScreenOptions = Pick<HostOptions, 'account' | 'flags'> & SceneOptions & Pick<TestedPage, 'signsOut'>;

/** A root screen that is opened in trouble, or what its last button of `way` opens then. */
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
    return { forward, isSignedOut: () => !host.view().signedIn };
  },
});

/** What has this name, the topmost where several have it. */
function pressButtonOrText(name: string) {
  const target = [screen.queryAllByRole('button', { name }), screen.queryAllByText(name)].flat().at(0);
  if (!target) throw new Error(`There is no "${name}" to press`);
  fireEvent.press(target);
}

/** A page of the portal, by its address below "/portal". */
export const createPortalPage = (
  path: string,
  { signsOut, ...scene }: SceneOptions & Pick<TestedPage, 'signsOut'> = {},
): TestedPage => ({
  scene,
  signsOut,
  async open(sandbox, startOutage) {
    const { forward, logout, render } = await setUpFundingTest({ place: 'portal', sandbox });
    startOutage();
    render(<PortalWindow start={path} />);
    return { forward, isSignedOut: () => logout.mock.calls.length > 0 };
  },
});

/** What can't be shown at all leads to a page of its own, from where the first one is loaded anew. */
function PortalWindow({ start }: { start: string }) {
  const [reloadCount, setReloadCount] = useState(0);
  const failure = { path: '/error', page: <PortalErrorPage onReload={() => setReloadCount(reloadCount + 1)} /> };
  return <PortalPages key={reloadCount} start={start} pages={[failure, ...routes]} />;
}
