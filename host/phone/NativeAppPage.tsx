/*
 * Renders a host page for a mounted screen: the gallery, or a page showing one account with a
 * button that closes the top screen. The account is looked up in the host's list by the ID in the
 * screen's properties.
 */
import { lazy, Suspense } from 'react';
import { formatField, getObjectField } from '../messages';
import type { GalleryProps } from '~/design-system/gallery';
import type { Host, MountedScreen } from '../createHost';
import { getScreenTitle } from '../screens';
import { useHostView } from '../useHostView';
import { TitleBar } from './TitleBar';

const Gallery = lazy(async () => ({ default: (await import('~/design-system/gallery')).Gallery }));

/** Page of the native app. Apart from the gallery, this is a placeholder that only shows the account passed to it. */
export function NativeAppPage({ screen, host }: { screen: MountedScreen; host: Host }) {
  const {
    accounts,
    state: { theme, locale },
  } = useHostView(host);
  if (screen.name === 'Gallery')
    return (
      <Suspense>
        <Gallery key={theme} {...({ theme, locale, ...screen.properties } as GalleryProps)} />
      </Suspense>
    );

  const { id, name } = getObjectField(screen.properties, 'account');
  // An id in the account object wins over accountID.
  const accountId = id ?? screen.properties.accountID;
  // The comparison is strict, so "7" doesn't match 7. Without a match, the passed name is shown.
  const account = accounts.find((listedAccount) => listedAccount.id === accountId);
  return (
    <>
      <TitleBar title={getScreenTitle(screen.name)} />
      <main className="host-page">
        <p>This page is part of the native app.</p>
        <dl>
          <dt>Account</dt>
          <dd>{formatField(account?.displayName ?? name)}</dd>
          <dt>Number</dt>
          <dd>{formatField(accountId)}</dd>
        </dl>
        <button type="button" className="primary" onClick={() => host.closeTopScreen()}>
          Close
        </button>
      </main>
    </>
  );
}
