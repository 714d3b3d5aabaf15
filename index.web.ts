import './host/font';
import './host/host.css';

// Lets `import()` fetch parts of the app from Metro's own server; the built page has scripts/bundler/importLate.js.
if (__DEV__) require('expo/src/async-require');

const container = document.getElementById('root') as HTMLElement;

// The phone inside the page is this page again, with `bare`; each loads only what it shows.
if (/[?&]bare(&|=|$)/.test(window.location.search))
  void import('./host/phone/startPhone').then(({ startPhone }) => startPhone(container));
else void import('./host/page/startPage').then(({ startPage }) => startPage(container));
