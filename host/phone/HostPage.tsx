/*
 * Renders a placeholder for pages outside the web screens, showing which account they were opened
 * with. The gallery is the exception and gets its own component.
 */
import { recordIn, textIn } from '../messages';
import type { Host, MountedScreen } from '../createHost';
import { screenTitle } from '../screens';
import { useHostView } from '../useHost';
import { Gallery } from './Gallery';
import { TitleBar } from './TitleBar';

/** Pages that the native app has itself. Here they only say what they were opened with. */
export function HostPage({ screen, host }: { screen: MountedScreen; host: Host }) {
  // Called before the early return, because React needs the same hooks in every render.
  const { accounts } = useHostView(host);
  if (screen.name === 'Gallery') return <Gallery />;

  const { id, name } = recordIn(screen.properties, 'account');
  // Screens pass either an `account` object or just an `accountID`; the object's ID wins.
  const accountId = id ?? screen.properties.accountID;
  // If no account matches, the name from the properties is shown instead.
  const account = accounts.find((known) => known.id === accountId);
  return (
    <>
      <TitleBar title={screenTitle(screen.name)} onBack={undefined} />
      <main className="host-page">
        <p>This page belongs to the phone&rsquo;s own app.</p>
        <dl>
          <dt>Account</dt>
          <dd>{textIn(account?.displayName ?? name)}</dd>
          <dt>Number</dt>
          <dd>{textIn(accountId)}</dd>
        </dl>
        <button type="button" className="primary" onClick={() => host.closeTop()}>
          Close
        </button>
      </main>
    </>
  );
}
