type Point = { x: number; y: number };

/** What a page tells of its controls, and of the last tap. */
type TapProbe = {
  /** The controls that a finger reaches. Of those that each row of a list has, two are enough. */
  controls: (within: string) => string[];
  /** Whether a finger reaches them all, in this order. */
  reaches: (controls: readonly string[]) => boolean;
  /** Where to tap the first control whose name holds the text, or the first of them that a finger reaches. */
  aim: (name: string, orNext?: boolean) => Point | undefined;
  /** Ends when nothing has moved for a moment and no shield lies over the page. */
  rest: () => Promise<true>;
  /** What a second tap at the place of the last one would have pressed. */
  second: Promise<string[]>;
};

declare global {
  interface Window {
    finger: TapProbe;
  }
}

/** Puts `finger` into a page, before its own scripts. */
export function installTapProbe() {
  const roles = 'button checkbox combobox link menuitem option radio slider switch tab textbox'.split(' ');
  const named = ['a[href]', 'button', 'input', 'select', 'textarea', ...roles.map((role) => `[role=${role}]`)].join();
  /** What lies behind a sheet closes it and has no role; React marks what listens to clicks. */
  const isControl = (element: HTMLElement) =>
    element.matches(named) || (element.onclick !== null && !element.childElementCount);
  const isOn = (element: HTMLElement) => !element.closest('[aria-disabled=true], :disabled, [inert]');

  const controlAt = ({ x, y }: Point) => {
    let element = document.elementFromPoint(x, y) as HTMLElement | null;
    while (element && !isControl(element)) element = element.parentElement;
    return element && isOn(element) ? element : undefined;
  };
  const middleOf = (element: HTMLElement): Point => {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { x: Math.round(left + width / 2), y: Math.round(top + height / 2) };
  };
  const nameOf = (element: HTMLElement) => {
    const { innerText, dataset, tagName } = element;
    const name =
      element.getAttribute('aria-label') || innerText || element.getAttribute('placeholder') || dataset.testid;
    return `${element.getAttribute('role') ?? tagName.toLowerCase()} “${name?.replace(/\s+/g, ' ').slice(0, 60)}”`;
  };
  const all = () => [...document.querySelectorAll<HTMLElement>('*')].filter(isControl);
  /** What can be pressed, with names that differ. */
  const shown = () => {
    const counts: Record<string, number> = {};
    return all()
      .filter(
        (element) => isOn(element) && element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
      )
      .map((element) => {
        const name = nameOf(element);
        const count = (counts[name] = (counts[name] ?? 0) + 1);
        return { element, name: count > 1 ? `${name} ${count}` : name };
      });
  };

  const isReached = (element: HTMLElement) => controlAt(middleOf(element)) === element;
  const reach = ({ element }: { element: HTMLElement }) => {
    if (!isReached(element)) element.scrollIntoView({ block: 'center' });
    return isReached(element);
  };
  /** Where another control lies beneath it, else in the middle. */
  const worstPointOf = (element: HTMLElement) => {
    const isBeneath = (other: HTMLElement) => isControl(other) && !other.contains(element) && !element.contains(other);
    const isWorse = (point: Point) =>
      controlAt(point) === element && (document.elementsFromPoint(point.x, point.y) as HTMLElement[]).some(isBeneath);
    return all().map(middleOf).find(isWorse) ?? middleOf(element);
  };

  const rows = ['[role=group]', '[role=row]', '[role=listitem]', '[role=option]', '[data-row]'];
  /** One of thirty or more, as a country to choose. */
  const oneOfMany = [':nth-child(n + 30)', ':has(~ :nth-child(30))'];
  const isInRow = (element: HTMLElement) => element.closest([...rows, ...oneOfMany].join()) !== null;

  /** Asks by a click without effect, since some screens let no second half of a double click through. */
  const wouldPress = (first: HTMLElement, name: string, point: Point, gap: number) => {
    const target = document.elementFromPoint(point.x, point.y);
    const control = controlAt(point);
    if (!target || !control) return [];
    // Lists use the elements of a row again for another one; a name may also grow by what has been done.
    if (control === first && (!isInRow(control) || nameOf(control).startsWith(name.slice(0, -1)))) return [];
    let isHeard = false;
    const hear = (event: Event) => {
      isHeard = true;
      event.stopImmediatePropagation();
      event.preventDefault();
    };
    target.addEventListener('click', hear, true);
    // Browsers take two taps for a double click up to 300 ms.
    const detail = gap < 300 ? 2 : 1;
    const place = { clientX: point.x, clientY: point.y };
    target.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail, ...place }));
    target.removeEventListener('click', hear, true);
    return isHeard ? [`${nameOf(control)} after ${gap} ms`] : [];
  };
  const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const none = Promise.resolve([]);
  const follow = ({ clientX: x, clientY: y }: PointerEvent) => {
    const first = controlAt({ x, y });
    if (!first) return;
    const name = nameOf(first);
    // Some controls act before the click. The timers of shields begin later than these and are longer, so they end
    // later, however busy the machine is.
    const look = () => {
      const looks = [250, 450].map((gap) => after(gap).then(() => wouldPress(first, name, { x, y }, gap)));
      window.finger.second = Promise.all(looks).then((found) => found.flat());
    };
    window.addEventListener('pointerup', look, { capture: true, once: true });
  };
  window.addEventListener('pointerdown', follow, true);

  window.finger = {
    second: none,
    controls: (within) => {
      const counts: Record<string, number> = {};
      const isNew = ({ element }: { element: HTMLElement }) => {
        if (!isInRow(element)) return true;
        const kind = `${element.className} ${element.dataset.testid}`;
        counts[kind] = (counts[kind] ?? 0) + 1;
        return counts[kind] <= 2;
      };
      return shown()
        .filter((control) => control.element.closest(within) && isNew(control) && reach(control))
        .map(({ name }) => name);
    },
    reaches: (controls) => {
      const names = shown()
        .filter(reach)
        .map(({ name }) => name);
      return names.filter((name) => controls.includes(name)).join() === controls.join();
    },
    aim: (text, orNext = false) => {
      window.finger.second = none;
      const controls = shown();
      const called = controls.filter(({ name }) => name === text);
      const candidates = called.length > 0 ? called : controls.filter(({ name }) => name.includes(text));
      const aimed = (orNext ? candidates : candidates.slice(0, 1)).find(reach);
      return aimed && worstPointOf(aimed.element);
    },
    rest: () =>
      new Promise((resolve) => {
        // What turns for ever doesn't move anything.
        const end = performance.now() + 5000;
        let timer: ReturnType<typeof setTimeout>;
        const look = () => {
          if (document.querySelector('[data-testid=double_tap_shield]')) return wait();
          observer.disconnect();
          resolve(true);
        };
        const wait = () => {
          clearTimeout(timer);
          timer = setTimeout(look, performance.now() < end ? 150 : 0);
        };
        const observer = new MutationObserver(wait);
        observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
        wait();
      }),
  };
}
