import { buildSettings, createCustomError } from '#platform/utilities';

import { recordErrorRate } from './linkMetrics';
import type { ParsedLink } from './parseLink';

/** Thrown when the link itself is wrong, and not the application. */
export const InvalidDeepLinkError = createCustomError('InvalidDeepLinkError');

const ALLOWED_HTTP_PROTOCOLS = ['https:'];

function findFault({ protocol, hostname, pathname }: ParsedLink, pathPrefix: string) {
  if (!ALLOWED_HTTP_PROTOCOLS.includes(protocol)) {
    return `HTTP deep link protocol not in ${ALLOWED_HTTP_PROTOCOLS.join(',')}`;
  }
  const hosts = [buildSettings.get('deepLinksPreReleaseHost'), buildSettings.get('deepLinksHost')];
  if (!hosts.includes(hostname)) return `HTTP deep link hostname not in ${hosts.join(',')}`;
  if (!pathname.startsWith(pathPrefix)) {
    return `HTTP deep link path prefix does not start with ${pathPrefix}`;
  }
  return undefined;
}

export function validateUrl(link: ParsedLink, pathPrefix = ''): void {
  const fault = findFault(link, pathPrefix);
  recordErrorRate('MalformedUrlError', fault !== undefined);
  if (fault !== undefined) throw new InvalidDeepLinkError(fault);
}
