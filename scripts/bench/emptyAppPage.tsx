// Runs the empty app in a browser for `npm run bench:start`.
import { createRoot } from 'react-dom/client';
import { EmptyApp, useSettings } from './EmptyApp';

useSettings.setState(JSON.parse(decodeURIComponent(location.hash.slice(1))) as { gateway: string; token: string });
createRoot(document.getElementById('root') as HTMLElement).render(<EmptyApp />);
