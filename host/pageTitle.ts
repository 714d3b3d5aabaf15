import { type RefObject, useEffect } from 'react';

/** Sets the title that the browser shows in its tabs and its history. */
const setPageTitle = (name?: string | null) => (document.title = name ? `${name} – Torvek` : 'Torvek');

export function usePageTitle(name?: string) {
  useEffect(() => void setPageTitle(name), [name]);
}

/** Uses the page's heading as its title. The heading may appear later, and it depends on the user's language. */
export function useHeadingAsPageTitle(main: RefObject<{ getScrollableNode: () => unknown } | null>) {
  useEffect(() => {
    const page = main.current?.getScrollableNode() as HTMLElement;
    const updateTitle = () => setPageTitle((page.querySelector('h1') ?? page.querySelector('h2'))?.textContent);
    updateTitle();
    const observer = new MutationObserver(updateTitle);
    observer.observe(page, { childList: true, characterData: true, subtree: true });
    return () => observer.disconnect();
  }, [main]);
}
