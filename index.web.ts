import './host/font';
import './host/host.css';
import { startPhone } from './host/phone/startPhone';

// Lets `import()` load parts of the app from Metro's development server. The built page uses
// scripts/bundler/importLazily.js instead.
if (__DEV__) require('expo/src/async-require');

const container = document.getElementById('root') as HTMLElement;

const startersByPath = {
  portal: () => import('./host/portal/startPortal').then(({ startPortal }) => startPortal(container)),
  'back-office': () =>
    import('./host/back-office/startBackOffice').then(({ startBackOffice }) => startBackOffice(container)),
};
const [, path] = /^\/(portal|back-office)(?:\/|$)/.exec(window.location.pathname) ?? [];

if (path) void startersByPath[path as keyof typeof startersByPath]();
// The simulator page embeds this same page with `bare` as its phone.
else if (/[?&]bare(&|=|$)/.test(window.location.search)) startPhone(container);
else void import('./host/page/startSimulatorPage').then(({ startSimulatorPage }) => startSimulatorPage(container));
