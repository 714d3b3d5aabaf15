import './host/font';
import './host/host.css';
import { startPhone } from './host/phone/startPhone';

// Lets `import()` fetch parts of the app from Metro's own server; the built page has scripts/bundler/importLazily.js.
if (__DEV__) require('expo/src/async-require');

const container = document.getElementById('root') as HTMLElement;

const startersByPath = {
  portal: () => import('./host/portal/startPortal').then(({ startPortal }) => startPortal(container)),
  'back-office': () =>
    import('./host/back-office/startBackOffice').then(({ startBackOffice }) => startBackOffice(container)),
};
const [, path] = /^\/(portal|back-office)(?:\/|$)/.exec(window.location.pathname) ?? [];

if (path) void startersByPath[path as keyof typeof startersByPath]();
// The phone inside the page is this page again, with `bare`.
else if (/[?&]bare(&|=|$)/.test(window.location.search)) startPhone(container);
else void import('./host/page/startSimulatorPage').then(({ startSimulatorPage }) => startSimulatorPage(container));
