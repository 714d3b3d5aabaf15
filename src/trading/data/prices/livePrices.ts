import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { after, type Cancel } from '~/platform/clock';
import { type StreamState } from '~/platform/eventStream';

/** A short gap closes by itself and isn't worth a word. */
const WORTH_A_NOTICE_MS = 5000;

const lost$ = createStore(() => false);
let cancel: Cancel | undefined;

const forget = () => {
  cancel?.();
  cancel = undefined;
  lost$.setState(false, true);
};

/** Watches over the price stream, also while it moves from one list of instruments to the next. */
export const livePrices = {
  follow(this: void, state: StreamState) {
    if (state === 'open') forget();
    else cancel ??= after(WORTH_A_NOTICE_MS, () => lost$.setState(true, true));
  },
  forget,
};

/** Whether the prices on the screen have stood still for a while because the stream is lost. */
export const useLivePricesLost = (): boolean => useStore(lost$);
