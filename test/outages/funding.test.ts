/*
 * Runs the shared outage checks on the deposit, withdrawal and transfer screens, for accounts
 * whose kind or division differs from that of an ordinary live account.
 */
import { createRootScreenPage } from './testedPages';
import { defineOutageTests } from './defineOutageTests';

/**
 * `signsOut` lets the page sign the user out when tokens are rejected; under other kinds of outage
 * that still counts as a violation.
 */
const practiceAccount = { account: 'Practice USD', signsOut: true };
const spotAccount = { account: 'Live Crypto', division: 1, signsOut: true };
const polishAccount = { account: 'Live GBP', division: 14, signsOut: true };

defineOutageTests({
  'Deposit to a practice account': createRootScreenPage('Deposit', practiceAccount),
  'Transfer from a practice account': createRootScreenPage('Transfer', practiceAccount),
  'Deposit to an account for coins': createRootScreenPage('Deposit', spotAccount),
  'Withdrawal from an account for coins': createRootScreenPage('Withdrawal', spotAccount),
  'Deposit in Poland': createRootScreenPage('Deposit', polishAccount),
  'Withdrawal in Poland': createRootScreenPage('Withdrawal', polishAccount),
});
