import { configure, prettyDOM } from '@testing-library/react';

const LOOKS = ['class', 'style', 'dir', 'tabindex', 'type'];

/** The page as a person can see and hear it, without styles and boxes that only arrange it. */
function outline(container: Element): Element {
  const page = document.createElement('body');
  // `waitFor` gives the whole document instead of an element.
  page.append((container.querySelector('body') ?? container).cloneNode(true));
  for (const element of page.querySelectorAll<HTMLElement>('*')) {
    const isHidden = element.style.display === 'none' || element.matches('[aria-hidden=true]');
    if (isHidden) element.remove();
    for (const name of LOOKS) element.removeAttribute(name);
  }
  for (const box of [...page.querySelectorAll('body, div, span')].reverse()) {
    if (box.attributes.length === 0) box.replaceWith(...box.childNodes);
  }
  return page;
}

/**
 * Prints the page into a query's error only when somebody reads it. A query that waits fails many
 * times before it succeeds, and nobody reads those errors.
 */
export function describeMissingElements(): void {
  configure({
    getElementError(message, container) {
      const error = new Error(message ?? '');
      error.name = 'TestingLibraryElementError';
      // Errors that `waitFor` passes on already include the page.
      if (message?.includes('<body')) return error;

      let description: string | undefined;
      const describe = () => [message, prettyDOM(outline(container))].filter(Boolean).join('\n\n');
      Object.defineProperty(error, 'message', {
        configurable: true,
        get: () => (description ??= describe()),
      });
      return error;
    },
  });
}
