/*
 * Puts funding screens through trouble for three kinds of account. No buttons lead there, so the
 * trouble meets the opening itself, and each call is tried alone too. Signing out is no fault
 * under refused tokens.
 */
import { rootScreen } from './places';
import { testPlaces } from './testPlaces';

const practice = { account: 'Practice USD', signsOut: true };
const coins = { account: 'Live Crypto', division: 1, signsOut: true };
const polish = { account: 'Live GBP', division: 14, signsOut: true };

testPlaces({
  'Deposit to a practice account': rootScreen('Deposit', practice),
  'Transfer from a practice account': rootScreen('Transfer', practice),
  'Deposit to an account for coins': rootScreen('Deposit', coins),
  'Withdrawal from an account for coins': rootScreen('Withdrawal', coins),
  'Deposit in Poland': rootScreen('Deposit', polish),
  'Withdrawal in Poland': rootScreen('Withdrawal', polish),
});
