import type { Locator } from 'playwright-core';
import { eventually } from './eventually';

/** How a person works the page. */
export type InputMethod = {
  press: (control: Locator) => Promise<void>;
  /** Replaces what a field holds. */
  type: (field: Locator, text: string) => Promise<void>;
};

async function replaceText(field: Locator, text: string) {
  await field.press('ControlOrMeta+a');
  await field.pressSequentially(text);
}

/**
 * Taps once what lies around the control has unfolded. Earlier it would be scrolled into view within its growing box,
 * and on a busy machine slip away under the finger.
 */
async function tapControl(control: Locator) {
  const isUnfolding = (target: Element) => {
    const end = Math.floor(target.getBoundingClientRect().bottom);
    let isListed = false;
    for (let box = target.parentElement; box; box = box.parentElement) {
      const moves = box.getAnimations().some((animation) => animation instanceof CSSTransition);
      const { opacity, overflowY } = getComputedStyle(box);
      if (moves || opacity === '0') return true;
      // Some grow by script. What lies outside a list that can be scrolled may be cut as it likes.
      isListed ||= ['auto', 'scroll'].includes(overflowY);
      if (!isListed && overflowY === 'hidden' && box.getBoundingClientRect().bottom < end) return true;
    }
    return false;
  };
  await eventually(async () => expect(await control.evaluate(isUnfolding)).toBe(false));
  await control.tap();
}

export const touchInput: InputMethod = {
  press: tapControl,
  async type(field, text) {
    await tapControl(field);
    await replaceText(field, text);
  },
};

const MAX_KEY_PRESSES = 200;

/** Walks to a control: with the tab key, and among radio buttons with an arrow. Fails when no way leads there. */
async function focusByKeyboard(control: Locator) {
  await control.and(control.page().locator(':not([aria-disabled=true], :disabled)')).waitFor();
  let place = '';
  for (let count = 0; count < MAX_KEY_PRESSES; count++) {
    const focus = await control.evaluate((target) => {
      const focused = document.activeElement;
      const isBeside = target.closest('[role=radiogroup]')?.contains(focused);
      return { isThere: focused === target, neighbour: isBeside ? (focused?.textContent ?? '') : '' };
    });
    if (focus.isThere) return;
    // Where an arrow leads nowhere, each radio button is a stop of the tab key.
    const key = focus.neighbour && focus.neighbour !== place ? 'ArrowDown' : 'Tab';
    place = focus.neighbour;
    await control.page().keyboard.press(key);
  }
  throw new Error(`The keyboard does not reach ${String(control)}`);
}

export const keyboardInput: InputMethod = {
  async press(control) {
    await focusByKeyboard(control);
    const role = await control.getAttribute('role');
    await control.press(['checkbox', 'switch', 'radio'].includes(role ?? '') ? 'Space' : 'Enter');
  },
  async type(field, text) {
    await focusByKeyboard(field);
    await replaceText(field, text);
  },
};
