import { configure, prettyDOM } from '@testing-library/react';

/**
 * A query that waits fails many times before it succeeds, and nobody reads those errors. So the page
 * is printed for one that is read.
 */
export function describeMissingElements(): void {
  configure({
    getElementError(message, container) {
      const error = new Error(message ?? '');
      error.name = 'TestingLibraryElementError';

      let description: string | undefined;
      const describe = () => [message, prettyDOM(container)].filter(Boolean).join('\n\n');
      Object.defineProperty(error, 'message', {
        configurable: true,
        get: () => (description ??= describe()),
      });
      return error;
    },
  });
}
