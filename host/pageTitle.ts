import { type RefObject, useEffect } from 'react';

const setPageTitle = (name?: string | null) => (document.title = name ? `${name} – Torvek` : 'Torvek');

export function usePageTitle(name?: string) {
  useEffect(() => void setPageTitle(name), [name]);
}

/**
 * Uses the page's heading as its title. Observes the page, because the heading may appear later and depends on the
 * user's language.
 */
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
