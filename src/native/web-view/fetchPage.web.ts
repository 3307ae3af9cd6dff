/*
 * Fetches a visit and turns the outcome into a page: the host's HTML, a fixed text for `file:`
 * addresses, or an empty page with an error. Failed requests are returned, not thrown, so the
 * caller can keep them in its history like other pages. Undefined is left for a redirect that
 * `mayLoad` refuses.
 */
import { nativeFetch } from '#native';

import type { WebViewError } from './NativeWebViewProps';

export interface Visit {
  url: string;
  /** The fields of a form that is sent with POST. */
  body?: string;
}

export interface Page {
  url: string;
  title: string;
  html: string;
  error?: WebViewError;
}

const MOST_REDIRECTS = 10;
const FORM_HEADERS = { 'content-type': 'application/x-www-form-urlencoded' };
const PACKAGED_PAGE =
  '<p style="margin: 24px; font-family: sans-serif">This page comes with the application on a phone.</p>';

const failed = (url: string, error: WebViewError): Page => ({ url, title: '', html: '', error });

/**
 * Loads a page, and follows redirects as long as `mayLoad` allows them. Undefined if it doesn't.
 */
export async function fetchPage(
  { url, body }: Visit,
  mayLoad: (url: string) => boolean,
  redirectsLeft = MOST_REDIRECTS,
): Promise<Page | undefined> {
  if (url.startsWith('file:')) return { url, title: '', html: PACKAGED_PAGE };

  try {
    const response = await nativeFetch(
      url,
      body === undefined ? {} : { method: 'POST', headers: FORM_HEADERS, body },
    );
    const location = response.headers.get('location');
    if (location !== null && response.status >= 300 && response.status < 400) {
      // The count starts at 10 and falls by one with each redirect, so ten are followed and the
      // eleventh ends in this error.
      if (redirectsLeft === 0) return failed(url, { description: 'Too many redirects.' });
      const next = new URL(location, url).href;
      // Only the address is passed on, so a form's fields aren't sent again to the redirect's
      // target.
      return mayLoad(next) ? await fetchPage({ url: next }, mayLoad, redirectsLeft - 1) : undefined;
    }
    if (!response.ok) {
      return failed(url, {
        description: `The host answered ${response.status}.`,
        statusCode: response.status,
      });
    }

    const html = await response.text();
    return { url, html, title: new DOMParser().parseFromString(html, 'text/html').title };
  } catch {
    // This is also reached when the location can't be parsed as an address, or when reading the
    // answer's text fails.
    return failed(url, { description: "The page couldn't be reached." });
  }
}
