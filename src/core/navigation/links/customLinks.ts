// A link of the application's own scheme is "<prefix>main/<tab>/<page>?params=<JSON>", or
// "<prefix>oobe". The parameters are one JSON value, so that a number arrives as a number. Other
// keys of the query reach the page as text.

import * as v from 'valibot';

import { buildSettings, parseJson } from '#platform/utilities';

import type { PageName, ParamsArgument } from '../pages/PageParams';
import type { HomeTabName } from '../service/HomeTab';
import { parseLink, pathSegments, type LinkQuery } from './parseLink';

const TABS = new Map<string, HomeTabName>([
  ['feed', 'Feed'],
  ['hub', 'Hub'],
  ['domain', 'Hub'],
  ['lab', 'Lab'],
  ['live', 'Live'],
  ['settings', 'Settings'],
]);

const Params = v.record(v.string(), v.unknown());

export type CustomLink =
  | { section: 'oobe' }
  | { section: 'main'; tab: HomeTabName; page?: string; params: Record<string, unknown> };

export function getCustomLinkPrefix(): string {
  return buildSettings.get('deepLinksUriPrefix');
}

/**
 * Creates a link that opens a page, for example for a notice. "hub" and "Domain" both mean the hub
 * tab.
 */
export function createDeepLinkingURIFromPageNameAndProps<Name extends PageName>(
  section: CustomLink['section'],
  navigatorName: HomeTabName | Lowercase<HomeTabName> | 'Domain',
  pageName: Name,
  ...[params]: ParamsArgument<Name>
): string {
  const query = params ? `?params=${encodeURIComponent(JSON.stringify(params))}` : '';
  return `${getCustomLinkPrefix()}${section}/${navigatorName}/${pageName}${query}`;
}

function paramsOf({ params: json = '{}', ...texts }: LinkQuery) {
  const values = typeof json === 'string' ? parseJson(json, Params) : undefined;
  return values && { ...texts, ...values };
}

/** Reads a link with the prefix. Undefined if it makes no sense. */
export function parseCustomLink(uri: string): CustomLink | undefined {
  const { pathname, query } = parseLink(`/${uri.slice(getCustomLinkPrefix().length)}`);
  const [section, navigatorName = '', page, ...rest] = pathSegments(pathname);
  if (section === 'oobe') return { section };

  const tab = TABS.get(navigatorName.toLowerCase());
  const params = paramsOf(query);
  if (section !== 'main' || !tab || !params || rest.length > 0) return undefined;
  return { section, tab, page, params };
}

export function leadsToOnboarding(url: string): boolean {
  return url.startsWith(getCustomLinkPrefix()) && parseCustomLink(url)?.section === 'oobe';
}
