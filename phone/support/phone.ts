import { setTimeout as pause } from 'node:timers/promises';
import type { Host } from '~host';
import { createTimeoutCheck } from '../../test/createTimeoutCheck';
import type { ScriptEngine } from '../scriptEngine';
import type { ScreenElement } from '../natives/screenElements';
import { findLayoutProblems } from './findLayoutProblems';
import { createTouchHelpers } from './createTouchHelpers';
import {
  containsText,
  flattenElements,
  getAccessibleName,
  getElementText,
  isVisible,
  matchesText,
  type TextMatcher,
} from './screenElementQueries';
import { createFakeWebPage } from './createFakeWebPage';

/** Only reached by tests that hang. */
const WAIT_TIMEOUT_MS = 30_000;
const POLL_INTERVAL_MS = 30;
const TAP_DURATION_MS = 20;
/** Time between the two taps of a slow double tap. Long enough for animations to end. */
const DOUBLE_TAP_INTERVAL_MS = 450;

/** Area in which a test looks for elements: the whole screen, or the content of one element. */
type SearchArea = { name: string; views: () => ScreenElement[] };

/** Creates functions with which tests use the phone as a person would. */
export function createPhoneControls(engine: ScriptEngine, host: Host) {
  const { natives } = engine;
  const { getCentre, getTouchObstacle, scrollIntoView } = createTouchHelpers(natives);

  const top = () => host.screens.at(-1)?.key ?? 0;
  /** Returns the elements of the topmost screen. */
  const views = () => natives.getScreenElements(top());
  const textsIn = (elements: ScreenElement[]) =>
    flattenElements(elements).filter((view) => view.text?.trim() && isVisible(view));
  const texts = () => textsIn(views()).map(({ text }) => text!);

  /** Polls `check` until it returns a truthy value. The timeout error lists the text on the screen. */
  async function until<Found>(
    description: string,
    check: () => Found | undefined | false,
    getDetails = () => '',
  ): Promise<Found> {
    for (const hasTimedOut = createTimeoutCheck(WAIT_TIMEOUT_MS); ; await pause(POLL_INTERVAL_MS)) {
      const found = check();
      if (found) return found;
      const failure = engine.reports.find(({ kind }) => kind === 'error');
      if (failure) throw new Error(`Waited for ${description}, but the script failed: ${failure.text}`);
      if (hasTimedOut())
        throw new Error(
          `Timed out waiting for ${description}${getDetails()}.\nOn the screen: ${texts().join(' | ') || 'nothing'}`,
        );
    }
  }

  /** Returns the reason why the elements can't be tapped, for an error message. */
  const describeObstacle = (found: ScreenElement[]) => {
    const obstacle = found.map(getTouchObstacle).find(Boolean);
    return obstacle ? `, which ${obstacle}` : '';
  };

  const findProblems = () => findLayoutProblems(views(), natives);
  /** Waits until all text is readable and all controls can be pressed. */
  const waitForValidLayout = () =>
    until(
      'a screen without layout problems',
      () => findProblems().length === 0,
      () => `: ${findProblems().join('; ')}`,
    );

  /** Waits until the screen has finished loading. Ignores event streams, because they stay open. */
  async function waitUntilLoaded() {
    let idleChecks = 0;
    await until('the screen to finish loading', () => {
      const isLoading = engine.requests.some(({ isDone, isStream }) => !isDone && !isStream);
      const isBusy =
        isLoading || flattenElements(views()).some(({ family }) => /ProgressBar|ActivityIndicator/.test(family.name));
      idleChecks = isBusy || texts().length === 0 ? 0 : idleChecks + 1;
      return idleChecks > 10;
    });
  }

  /** Returns the first element that can be tapped. If there is none, scrolls towards the first element. */
  function findReachable(found: ScreenElement[]) {
    const reachable = found.find((one) => !getTouchObstacle(one));
    if (!reachable && found[0]) scrollIntoView(found[0]);
    return reachable;
  }

  /** Taps an element once it is reachable and has stopped moving, and the screen has no layout problems. */
  async function tap(description: string, find: () => ScreenElement[]) {
    let before = '';
    const view = await until(
      description,
      () => {
        const reachable = findReachable(find());
        const box = reachable && natives.isScrollIdle() ? JSON.stringify(reachable.box) : '';
        const isStationary = box !== '' && box === before;
        before = box;
        return isStationary && findProblems().length === 0 && reachable;
      },
      () => describeObstacle(find()) || `: ${findProblems().join('; ')}`,
    );
    const position = getCentre(view);
    await touch(position);
    return { view, position };
  }

  async function touch({ x, y }: { x: number; y: number }) {
    natives.touchScreen(x, y);
    await pause(TAP_DURATION_MS);
    natives.liftFinger(x, y);
  }

  const at = (area: SearchArea) => {
    const find = (role: string, name: TextMatcher) =>
      flattenElements(area.views()).filter(
        (view) =>
          view.role === role &&
          !view.isCovered &&
          !view.isHiddenFromScreenReader &&
          matchesText(getAccessibleName(view), name),
      );
    const enabled = (role: string, name: TextMatcher) => () => find(role, name).filter(({ state }) => !state.disabled);
    const hasText = (text: TextMatcher) => containsText(textsIn(area.views()).map(getElementText).join(' '), text);
    const withText = (text: TextMatcher) => () =>
      flattenElements(area.views()).filter((view) => matchesText(view.text, text));
    const describeControl = (role: string, name: TextMatcher) => `${role} "${name}"${area.name}`;

    return {
      /** Taps a control with this role and accessible name. */
      press: (role: string, name: TextMatcher) => tap(describeControl(role, name), enabled(role, name)),
      /** Taps a control, then taps the same position again, even if another element is there by then. */
      async pressTwice(role: string, name: TextMatcher) {
        const { position } = await tap(describeControl(role, name), enabled(role, name));
        await pause(DOUBLE_TAP_INTERVAL_MS);
        await touch(position);
      },
      /** Taps the element with this text. Use `press` for elements that have a role. */
      tap: (text: TextMatcher) => tap(`"${text}"${area.name}`, withText(text)),
      /** Scrolls until the text is visible. */
      scrollTo: (text: TextMatcher) =>
        until(
          `"${text}"${area.name}`,
          () => findReachable(withText(text)()),
          () => describeObstacle(withText(text)()),
        ),
      /** Replaces a field's text key by key, then closes the keyboard. */
      async type(name: TextMatcher, text: string) {
        const description = describeControl('textbox', name);
        const { view } = await tap(description, enabled('textbox', name));
        const field = () => flattenElements(area.views()).filter(({ family }) => family === view.family);
        const value = () => field()[0]?.text ?? '';
        await until(
          `${description} to be visible above the keyboard`,
          () => natives.isFocused(view.family) && field().some((one) => !getTouchObstacle(one)),
          () => describeObstacle(field()),
        );
        for (const _character of value()) natives.pressKey('Backspace');
        for (const key of text) natives.pressKey(key);
        await until(`${description} to contain "${text}"`, () => value() === text);
        natives.blur();
      },
      /** Waits until the text is visible, even if it is spread over several elements. */
      waitForText: (text: TextMatcher) =>
        until(
          `"${text}"${area.name}`,
          () => hasText(text),
          () => describeObstacle(flattenElements(area.views()).filter((view) => containsText(view.text ?? '', text))),
        ),
      waitForTextRemoval: (text: TextMatcher) => until(`"${text}"${area.name} to disappear`, () => !hasText(text)),
      /** Waits for an element, even if it is scrolled out of view. */
      find: (role: string, name: TextMatcher) => until(describeControl(role, name), () => find(role, name)[0]),
      /** Waits until the element has disappeared. */
      waitForRemoval: (role: string, name: TextMatcher) =>
        until(`${describeControl(role, name)} to disappear`, () => find(role, name).length === 0),
      /** Returns the same functions, limited to the content of one element. */
      within: (role: string, name: TextMatcher) =>
        at({ name: ` in ${describeControl(role, name)}`, views: () => find(role, name).slice(0, 1) }),
    };
  };

  /** Waits for the web view with this accessible name, loads its page and returns functions that simulate the page. */
  async function page(title: string) {
    const family = await until(`the page "${title}"`, () =>
      natives.getWebViews(top()).find(({ node }) => node.props.accessibilityLabel === title),
    );
    natives.loadPage(family);
    return createFakeWebPage(natives, family);
  }

  return {
    ...at({ name: '', views }),
    loadWebPage: page,
    until,
    waitForValidLayout,
    waitUntilLoaded,
    views,
    texts,
    /** Returns the screen reader announcements that contain the text. */
    getAnnouncements: (text: TextMatcher) => natives.announcements.filter((words) => containsText(words, text)),
    back: () => natives.pressBackButton(),
    engine,
    host,
  };
}
export type Phone = ReturnType<typeof createPhoneControls>;
