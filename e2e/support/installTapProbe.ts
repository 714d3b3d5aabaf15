type Point = { x: number; y: number };

/** Finds the controls of a page, and what a second tap would press. */
type TapProbe = {
  /**
   * Returns the names of the controls that can be tapped. If each row of a list has the same control, only the first
   * two are included.
   */
  getControlNames: (within: string) => string[];
  /** Returns whether all these controls can be tapped and are still in this order. */
  canReachAll: (controls: readonly string[]) => boolean;
  /**
   * Returns where to tap the control with this name, or the first one whose name contains the text. With `orNext`,
   * falls back to later matches if the first one can't be tapped.
   */
  getTapPoint: (name: string, orNext?: boolean) => Point | undefined;
  /** Resolves when nothing has changed for a moment and no double-tap shield covers the page. */
  waitUntilStill: () => Promise<true>;
  /** Resolves to the controls that a second tap at the same position would have pressed. */
  secondTapTargets: Promise<string[]>;
};

declare global {
  interface Window {
    tapProbe: TapProbe;
  }
}

/** Adds `window.tapProbe` to a page. Must run before the page's own scripts. */
export function installTapProbe() {
  const roles = 'button checkbox combobox link menuitem option radio slider switch tab textbox'.split(' ');
  const controlSelector = [
    'a[href]',
    'button',
    'input',
    'select',
    'textarea',
    ...roles.map((role) => `[role=${role}]`),
  ].join();
  /** A sheet's backdrop has no role, but React sets `onclick` on elements with a click handler. */
  const isControl = (element: HTMLElement) =>
    element.matches(controlSelector) || (element.onclick !== null && !element.childElementCount);
  const isEnabled = (element: HTMLElement) => !element.closest('[aria-disabled=true], :disabled, [inert]');

  const getControlAt = ({ x, y }: Point) => {
    let element = document.elementFromPoint(x, y) as HTMLElement | null;
    while (element && !isControl(element)) element = element.parentElement;
    return element && isEnabled(element) ? element : undefined;
  };
  const getCentre = (element: HTMLElement): Point => {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { x: Math.round(left + width / 2), y: Math.round(top + height / 2) };
  };
  const getName = (element: HTMLElement) => {
    const { innerText, dataset, tagName } = element;
    const name =
      element.getAttribute('aria-label') || innerText || element.getAttribute('placeholder') || dataset.testid;
    return `${element.getAttribute('role') ?? tagName.toLowerCase()} “${name?.replace(/\s+/g, ' ').slice(0, 60)}”`;
  };
  const getAllControls = () => [...document.querySelectorAll<HTMLElement>('*')].filter(isControl);
  /** Returns the visible, enabled controls and gives each a unique name. */
  const getVisibleControls = () => {
    const counts: Record<string, number> = {};
    return getAllControls()
      .filter(
        (element) => isEnabled(element) && element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
      )
      .map((element) => {
        const name = getName(element);
        const count = (counts[name] = (counts[name] ?? 0) + 1);
        return { element, name: count > 1 ? `${name} ${count}` : name };
      });
  };

  const isReachable = (element: HTMLElement) => getControlAt(getCentre(element)) === element;
  const scrollIntoReach = ({ element }: { element: HTMLElement }) => {
    if (!isReachable(element)) element.scrollIntoView({ block: 'center' });
    return isReachable(element);
  };
  /** Returns a point at which another control is behind the element, or the element's centre if there is none. */
  const getRiskiestPoint = (element: HTMLElement) => {
    const isBeneath = (other: HTMLElement) => isControl(other) && !other.contains(element) && !element.contains(other);
    const isWorse = (point: Point) =>
      getControlAt(point) === element &&
      (document.elementsFromPoint(point.x, point.y) as HTMLElement[]).some(isBeneath);
    return getAllControls().map(getCentre).find(isWorse) ?? getCentre(element);
  };

  const rows = ['[role=group]', '[role=row]', '[role=listitem]', '[role=option]', '[data-row]'];
  /** Selectors for the items of lists with thirty or more entries, such as countries. */
  const longListItems = [':nth-child(n + 30)', ':has(~ :nth-child(30))'];
  const isInRow = (element: HTMLElement) => element.closest([...rows, ...longListItems].join()) !== null;

  /**
   * Returns the control that a second tap would press, if any. Some screens block the second click of a double click,
   * so this function dispatches a click and intercepts it before it has any effect.
   */
  const findPressedControl = (first: HTMLElement, name: string, point: Point, gap: number) => {
    const target = document.elementFromPoint(point.x, point.y);
    const control = getControlAt(point);
    if (!target || !control) return [];
    // A second tap on the same control isn't reported. In lists, the name must match as well, because the element may
    // have been reused for another row. The first tap may have appended text to the name.
    if (control === first && (!isInRow(control) || getName(control).startsWith(name.slice(0, -1)))) return [];
    let isReceived = false;
    const intercept = (event: Event) => {
      isReceived = true;
      event.stopImmediatePropagation();
      event.preventDefault();
    };
    target.addEventListener('click', intercept, true);
    // Browsers treat two taps within 300 ms as a double click.
    const detail = gap < 300 ? 2 : 1;
    const position = { clientX: point.x, clientY: point.y };
    target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail, ...position }));
    target.removeEventListener('click', intercept, true);
    return isReceived ? [`${getName(control)} after ${gap} ms`] : [];
  };
  const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const noTargets = Promise.resolve([]);
  const watchTap = ({ clientX: x, clientY: y }: PointerEvent) => {
    const first = getControlAt({ x, y });
    if (!first) return;
    const name = getName(first);
    // Starts the timers on `pointerup`, because some controls act before the click. Double-tap shields start their
    // timers later and use longer delays, so they are still there when these timers end, even on a busy machine.
    const startTimers = () => {
      const results = [250, 450].map((gap) => after(gap).then(() => findPressedControl(first, name, { x, y }, gap)));
      window.tapProbe.secondTapTargets = Promise.all(results).then((found) => found.flat());
    };
    window.addEventListener('pointerup', startTimers, { capture: true, once: true });
  };
  window.addEventListener('pointerdown', watchTap, true);

  window.tapProbe = {
    secondTapTargets: noTargets,
    getControlNames: (within) => {
      const counts: Record<string, number> = {};
      const isNew = ({ element }: { element: HTMLElement }) => {
        if (!isInRow(element)) return true;
        const kind = `${element.className} ${element.dataset.testid}`;
        counts[kind] = (counts[kind] ?? 0) + 1;
        return counts[kind] <= 2;
      };
      return getVisibleControls()
        .filter((control) => control.element.closest(within) && isNew(control) && scrollIntoReach(control))
        .map(({ name }) => name);
    },
    canReachAll: (controls) => {
      const names = getVisibleControls()
        .filter(scrollIntoReach)
        .map(({ name }) => name);
      return names.filter((name) => controls.includes(name)).join() === controls.join();
    },
    getTapPoint: (text, orNext = false) => {
      window.tapProbe.secondTapTargets = noTargets;
      const controls = getVisibleControls();
      const exactMatches = controls.filter(({ name }) => name === text);
      const candidates = exactMatches.length > 0 ? exactMatches : controls.filter(({ name }) => name.includes(text));
      const target = (orNext ? candidates : candidates.slice(0, 1)).find(scrollIntoReach);
      return target && getRiskiestPoint(target.element);
    },
    waitUntilStill: () =>
      new Promise((resolve) => {
        // Ignores further changes after five seconds. Otherwise, endless animations such as spinners would block the
        // test, although they don't move any other elements.
        const end = performance.now() + 5000;
        let timer: ReturnType<typeof setTimeout>;
        const finish = () => {
          if (document.querySelector('[data-testid=double_tap_shield]')) return wait();
          observer.disconnect();
          resolve(true);
        };
        const wait = () => {
          clearTimeout(timer);
          timer = setTimeout(finish, performance.now() < end ? 150 : 0);
        };
        const observer = new MutationObserver(wait);
        observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
        wait();
      }),
  };
}
