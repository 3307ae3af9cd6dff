// Links in emails lead through the click redirector, which counts them. The phone passes such links
// to the application without opening them, so the application reads the target and reports the
// click.

import { nativeFetch } from '#native';
import { executeWithTimeout, toError, withoutQuery } from '#platform/utilities';

import { linkLog, MethodName, recordErrorRate, recordSuccess } from './linkMetrics';
import { parseLink, type ParsedLink } from './parseLink';
import { InvalidDeepLinkError } from './validateUrl';

export const HTTP_REDIRECT_PREFIX = '/gp/r.html';

export function getDeepLinkUrlFromRedirector({ href, query: { U } }: ParsedLink): ParsedLink {
  const hasTarget = typeof U === 'string' && U !== '';
  recordErrorRate('MissingRedirectUrlError', !hasTarget);
  if (!hasTarget) {
    throw new InvalidDeepLinkError(
      `Wavik HTTP deep link did not provide a redirect url in the query: ${withoutQuery(href)}`,
    );
  }

  try {
    return parseLink(decodeURIComponent(U));
  } catch (error) {
    throw new InvalidDeepLinkError(
      `Wavik HTTP deep link has a redirect url that can't be decoded: ${withoutQuery(href)}`,
      error,
    );
  }
}

/** Reports a click. Never rejects, and doesn't try again, as the click might be counted twice. */
export async function wavikRequest(link: string): Promise<void> {
  try {
    const { ok, status, statusText } = await executeWithTimeout(() => nativeFetch(link));
    if (!ok) throw new Error(`Fetch received ${status} status: ${statusText}`);
    recordSuccess(MethodName.HttpDeepLinkFunction, true, 'FetchWavikRequest');
  } catch (error) {
    recordSuccess(MethodName.HttpDeepLinkFunction, false, 'FetchWavikRequest');
    const { message } = toError(error);
    linkLog.error(
      `The fetch to the Wavik Url failed for ${withoutQuery(link)} with the error: ${message}`,
    );
  }
}
