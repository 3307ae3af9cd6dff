import type { AnalyticsEvent } from '#platform/analytics';
import { toError, withoutQuery } from '#platform/utilities';

import { getLegacyTree } from '../trees/trees';
import {
  getDeepLinkUrlFromRedirector,
  HTTP_REDIRECT_PREFIX,
  wavikRequest,
} from './clickRedirector';
import type { DeepLinkEntry, DeepLinkMap } from './DeepLinkMap';
import { logDeepLinkingEvent, populateDeepLinkEvent } from './linkEvents';
import {
  linkLog,
  MethodName,
  recordErrorRate,
  recordSuccess,
  startLatency,
  type ErrorType,
} from './linkMetrics';
import { navigateToScreen } from './navigateToScreen';
import { parseLink, pathSegments, type LinkQuery, type ParsedLink } from './parseLink';
import { InvalidDeepLinkError, validateUrl } from './validateUrl';

const HTTP_PATH_PREFIX = '/deeplink/';

const VERSION = new Map([['v1', handleDeepLinkingUrlV1]]);

/**
 * Returns a value that a link needs, and counts whether it's there. If it's missing, the link is
 * refused.
 */
function required<Value>(value: Value | undefined, type: ErrorType, message: string): Value {
  recordErrorRate(type, value === undefined);
  if (value !== undefined) return value;

  linkLog.error(message);
  throw new InvalidDeepLinkError(message);
}

function getDeepLinkPath(link: ParsedLink): string {
  validateUrl(link, HTTP_PATH_PREFIX);
  return pathSegments(link.pathname.slice(HTTP_PATH_PREFIX.length)).join('/');
}

function getDeepLinkParams(entry: DeepLinkEntry, query: LinkQuery): object | undefined {
  if (entry.argumentParser) return entry.argumentParser(query);

  const params: Record<string, string> = {};
  for (const [key, need] of Object.entries(entry.argumentTypes ?? {})) {
    const value = query[key];
    if (typeof value === 'string') params[key] = value;
    else if (need === 'required') return undefined;
  }
  return params;
}

function handleDeepLinkingUrlV1(
  pagePath: string,
  { href, query }: ParsedLink,
  event: AnalyticsEvent,
  linkTable: DeepLinkMap,
): void {
  const recordResolutionLatency = startLatency(MethodName.handleDeepLinkingUrlV1);
  const entry = required(
    Object.hasOwn(linkTable, pagePath) ? linkTable[pagePath] : undefined,
    'PageResolutionError',
    `Unhandled url with invalid deeplink page: ${withoutQuery(href)}`,
  );
  const page = pagePath.replaceAll('/', '.');
  const params = required(
    getDeepLinkParams(entry, query),
    `${page}.ParameterError`,
    `Unhandled url with invalid deeplink parameters for deeplink page: ${withoutQuery(href)}`,
  );
  recordResolutionLatency();

  const recordNavigationLatency = startLatency(MethodName.navigateToScreen);
  let hasNavigated = false;
  try {
    navigateToScreen(entry.navigationScreens, params);
    hasNavigated = true;
  } catch (error) {
    linkLog.error(toError(error).message);
    throw new Error('navigateToScreen failed to navigate to a page', { cause: error });
  } finally {
    void logDeepLinkingEvent(event);
    recordSuccess(MethodName.HttpDeepLinkFunction, hasNavigated, page);
    recordNavigationLatency();
  }
}

function followRedirector(link: ParsedLink): ParsedLink {
  validateUrl(link);
  const target = getDeepLinkUrlFromRedirector(link);
  void wavikRequest(link.href);
  return target;
}

function openDirectLink(link: ParsedLink, event: AnalyticsEvent, linkTable: DeepLinkMap): void {
  const path = getDeepLinkPath(link);
  const version = /v\d+/.exec(path)?.[0] ?? '';
  const handleVersion = required(
    VERSION.get(version),
    'VersionError',
    `Received an http deep-link with no version or invalid version: ${withoutQuery(link.href)}`,
  );
  handleVersion(path.slice(`${version}/`.length), link, event, linkTable);
}

/** Opens an HTTPS link, direct or through the redirector. It throws if that fails. */
export function handleDeepLinkingUrl(link: string, linkTable?: DeepLinkMap): void {
  const recordLatency = startLatency(MethodName.HttpDeepLinkFunction);
  const parsed = parseLink(link);
  const isRedirect = parsed.pathname.startsWith(HTTP_REDIRECT_PREFIX);

  let failure: Error | undefined;
  try {
    const direct = isRedirect ? followRedirector(parsed) : parsed;
    const event = populateDeepLinkEvent(link, isRedirect);
    openDirectLink(direct, event, linkTable ?? getLegacyTree().deepLinkMap);
  } catch (error) {
    failure = toError(error);
  }

  const isInvalid = failure instanceof InvalidDeepLinkError;
  recordLatency();
  recordSuccess(MethodName.HttpDeepLinkFunction, !failure);
  recordErrorRate('InvalidDeepLinkError', isInvalid);
  recordErrorRate('UnexpectedError', failure !== undefined && !isInvalid);
  if (!failure) return;

  const reasonCode = isInvalid ? 'gotInvalidDeepLinkError' : 'gotUnexpectedError';
  void logDeepLinkingEvent(populateDeepLinkEvent(link, isRedirect, reasonCode));
  throw new Error(failure.message, { cause: failure });
}
