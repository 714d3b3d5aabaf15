import type { Locator } from 'playwright-core';
import { retryUntilSuccess } from './retryUntilSuccess';

/** How a user operates the page, for example by touch. */
export type InputMethod = {
  press: (control: Locator) => Promise<void>;
  /** Replaces the text of a field. */
  type: (field: Locator, text: string) => Promise<void>;
};

async function replaceText(field: Locator, text: string) {
  await field.press('ControlOrMeta+a');
  await field.pressSequentially(text);
}

/**
 * Taps a control after the elements around it have finished expanding. Otherwise, on a busy machine, the control could
 * move before it is tapped.
 */
async function tapControl(control: Locator) {
  const isExpanding = (target: Element) => {
    const end = Math.floor(target.getBoundingClientRect().bottom);
    let isInScrollableList = false;
    for (let box = target.parentElement; box; box = box.parentElement) {
      const isTransitioning = box.getAnimations().some((animation) => animation instanceof CSSTransition);
      const { opacity, overflowY } = getComputedStyle(box);
      if (isTransitioning || opacity === '0') return true;
      // While a script expands an element, the element clips the control. Clipping by scrollable lists is ignored,
      // because they can clip a control at any time.
      isInScrollableList ||= ['auto', 'scroll'].includes(overflowY);
      if (!isInScrollableList && overflowY === 'hidden' && box.getBoundingClientRect().bottom < end) return true;
    }
    return false;
  };
  await retryUntilSuccess(async () => expect(await control.evaluate(isExpanding)).toBe(false));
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

/**
 * Moves the focus to a control with the Tab key, or with an arrow key between radio buttons. Throws if the control
 * can't be reached.
 */
async function focusByKeyboard(control: Locator) {
  await control.and(control.page().locator(':not([aria-disabled=true], :disabled)')).waitFor();
  let previousNeighbour = '';
  for (let count = 0; count < MAX_KEY_PRESSES; count++) {
    const focus = await control.evaluate((target) => {
      const focused = document.activeElement;
      const isInSameGroup = target.closest('[role=radiogroup]')?.contains(focused);
      return { isFocused: focused === target, neighbour: isInSameGroup ? (focused?.textContent ?? '') : '' };
    });
    if (focus.isFocused) return;
    // If an arrow key doesn't move the focus, each radio button is a separate tab stop.
    const key = focus.neighbour && focus.neighbour !== previousNeighbour ? 'ArrowDown' : 'Tab';
    previousNeighbour = focus.neighbour;
    await control.page().keyboard.press(key);
  }
  throw new Error(`The Tab and arrow keys don't reach ${String(control)}`);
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
