import './host/font';
import './host/host.css';
import { startPhone } from './host/phone/startPhone';

// Lets `import()` fetch parts of the app from Metro's own server; the built page has scripts/bundler/importLate.js.
if (__DEV__) require('expo/src/async-require');

const container = document.getElementById('root') as HTMLElement;

// The phone inside the page is this page again, with `bare`.
if (/[?&]bare(&|=|$)/.test(window.location.search)) startPhone(container);
else void import('./host/page/startPage').then(({ startPage }) => startPage(container));
