/*
 * Turns clicks on links and submissions of forms in a frame's document into visits, which the
 * caller loads itself. Addresses are resolved against the page's own URL, and a form's text fields
 * go into the query or, with POST, into the body.
 */
import type { Visit } from './fetchPage.web';

const watched = new WeakSet<Document>();

/** Prevents a frame's links and forms from opening anything, and reports their addresses. */
export function catchVisits(
  page: Document,
  pageUrl: string,
  onVisit: (visit: Visit) => void,
): void {
  // The view calls this after each render and on load, so without this check a document would get
  // more listeners and one click would report several visits.
  if (watched.has(page)) return;
  watched.add(page);

  for (const link of page.querySelectorAll('a[href]')) {
    link.addEventListener('click', (event) => {
      event.preventDefault();
      onVisit({ url: new URL(link.getAttribute('href') ?? '', pageUrl).href });
    });
  }

  for (const form of page.querySelectorAll('form')) {
    form.addEventListener('submit', (event) => {
      event.preventDefault();
      const fields = new URLSearchParams();
      for (const [name, value] of new FormData(form)) {
        if (typeof value === 'string') fields.append(name, value);
      }

      const address = new URL(form.getAttribute('action') ?? '', pageUrl);
      const isPosted = form.getAttribute('method')?.toLowerCase() === 'post';
      // This replaces a query in the action: `/find?a=1` with the field q=tea becomes
      // `/find?q=tea`.
      if (!isPosted) address.search = String(fields);
      onVisit({ url: address.href, body: isPosted ? String(fields) : undefined });
    });
  }
}
