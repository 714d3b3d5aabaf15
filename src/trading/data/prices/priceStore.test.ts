/*
 * Checks how the price store merges incoming prices by timestamp and which listeners it notifies.
 * The tests share one store, which is cleared before each of them.
 */
import { type InstrumentPrice } from './InstrumentPrice';
import { priceStore$, storePrices } from './priceStore';

const homeConversion = { bid: 0.92, offer: 0.92, bidGain: 0.92, bidLoss: 0.92, offerGain: 0.92, offerLoss: 0.92 };
/**
 * `more` is spread last, so it can add fields or override the defaults.
 */
const price = (timestamp: number | undefined, bid: number, more: Partial<InstrumentPrice> = {}): InstrumentPrice => ({
  instrument: 'EURUSD',
  timestamp,
  bids: [{ price: bid }],
  ...more,
});
const getStoredPrice = () => {
  const { timestamp, bids, homeConversion: conversion, chartPrice } = priceStore$.get('EURUSD') ?? {};
  return [timestamp, bids?.[0]?.price, conversion?.bid, chartPrice];
};

beforeEach(() => priceStore$.clear());

test('does not replace the stored price of an instrument with an older one', () => {
  storePrices([price(100, 1.1, { homeConversion })]);
  // With equal timestamps the stored bid of 1.1 stays, and only the missing chart price is filled
  // in.
  storePrices([price(100, 1.2, { chartPrice: 1.15 })]);
  expect(getStoredPrice()).toEqual([100, 1.1, 0.92, 1.15]);
  // A newer price replaces the bid but keeps the conversion and chart price that it lacks.
  storePrices([price(101, 1.3)]);
  expect(getStoredPrice()).toEqual([101, 1.3, 0.92, 1.15]);
  // An older price, one without a timestamp, null and a value that isn't a list must all leave the
  // store unchanged.
  storePrices([price(99, 1.4), price(undefined, 1.5), null]);
  storePrices('no list');
  expect(getStoredPrice()).toEqual([101, 1.3, 0.92, 1.15]);
});

test('replaces an initial price that has no timestamp with the next price', () => {
  storePrices([price(undefined, 1.1)]);
  storePrices([price(100, 1.2)]);
  expect(getStoredPrice()).toEqual([100, 1.2, undefined, undefined]);
});

test('notifies price listeners only about fields that have changed', () => {
  const calls: string[] = [];
  storePrices([price(0, 1, { homeConversion })]);
  const stop = [
    priceStore$.subscribe('EURUSD', 'bids', () => calls.push(`bids ${priceStore$.get('EURUSD')?.bids?.[0]?.price}`)),
    priceStore$.subscribe('EURUSD', 'homeConversion', () => calls.push('conversion')),
    priceStore$.subscribe('EURUSD', '*', () => calls.push('any')),
    priceStore$.subscribe('GBPUSD', '*', () => calls.push('other')),
  ];
  // Both prices arrive in one batch, so listeners are called once and see the final bid of 1.2.
  // The conversion is a new object with equal rates, which must not count as a change.
  storePrices([price(1, 1.1), price(2, 1.2, { homeConversion: { ...homeConversion } })]);
  expect(calls).toEqual(['bids 1.2', 'any']);
  priceStore$.clear();
  // Clearing also notifies the conversion listener, because the rates are now gone. The listener
  // for the other instrument stays silent throughout.
  expect(calls.slice(2)).toEqual(['bids undefined', 'conversion', 'any']);
  for (const end of stop) end();
  expect(priceStore$.listenerCount()).toBe(0);
});
