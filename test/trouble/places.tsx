import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { type HostOptions } from '~host';
import { type Sandbox, type SceneOptions } from '~sandbox';
import { FailurePage } from '../../host/portal/pages/FailurePage';
import { routes } from '../../host/portal/routes';
import { liveBy } from '../liveBy';
import { PortalPages } from '../PortalPages';
import { renderHost } from '../renderRootScreen';
import { startFunding } from '../startFunding';

export type Page = { forward: (ms: number, step?: number) => Promise<void>; isSignedOut: () => boolean };

/** A page, and how one gets there. `begin` is called when the trouble is to begin. */
export type Place = {
  scene?: SceneOptions;
  open: (sandbox: Sandbox, begin: () => void) => Promise<Page>;
  /** Refused tokens end the login there. */
  signsOut?: boolean;
  /** The screen around it was there before the trouble. */
  isInside?: boolean;
};

export type RootScreenOptions = Pick<HostOptions, 'account' | 'flags'> & SceneOptions & Pick<Place, 'signsOut'>;

/** A root screen that is opened in trouble, or what its last button of `way` opens then. */
export const rootScreen = (
  name: string,
  { account = 'Live USD', flags, signsOut, ...scene }: RootScreenOptions = {},
  ...way: string[]
): Place => ({
  scene,
  signsOut,
  isInside: way.length > 0,
  async open(sandbox, begin) {
    const { forward } = liveBy(sandbox);
    const host = await renderHost({ account, screen: name, url: sandbox.url, ...(flags && { flags }) }, () => {
      if (way.length === 0) begin();
    });
    for (const [place, button] of way.entries()) {
      await forward(3000);
      if (place === way.length - 1) begin();
      press(button);
    }
    return { forward, isSignedOut: () => !host.view().signedIn };
  },
});

/** What has this name, the topmost where several have it. */
function press(name: string) {
  const found = [screen.queryAllByRole('button', { name }), screen.queryAllByText(name)].flat().at(0);
  if (!found) throw new Error(`There is no "${name}" to press`);
  fireEvent.press(found);
}

/** A page of the portal, by its address below "/portal". */
export const portalPage = (
  path: string,
  { signsOut, ...scene }: SceneOptions & Pick<Place, 'signsOut'> = {},
): Place => ({
  scene,
  signsOut,
  async open(sandbox, begin) {
    const { forward, logout, render } = await startFunding({ place: 'portal', sandbox });
    begin();
    render(<Window start={path} />);
    return { forward, isSignedOut: () => logout.mock.calls.length > 0 };
  },
});

/** What can't be shown at all leads to a page of its own, from where the first one is loaded anew. */
function Window({ start }: { start: string }) {
  const [visit, setVisit] = useState(0);
  const failure = { path: '/error', page: <FailurePage onReload={() => setVisit(visit + 1)} /> };
  return <PortalPages key={visit} start={start} pages={[failure, ...routes]} />;
}
