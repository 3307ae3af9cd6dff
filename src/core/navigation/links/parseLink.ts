/** The query's values. A key without "=" has none, and one that comes several times has a list. */
export type LinkQuery = Readonly<Record<string, string | readonly string[] | undefined>>;

export interface ParsedLink {
  href: string;
  /** The protocol in lower case, with its colon. */
  protocol: string;
  /** The host in lower case. A user name before it is kept, so that such a link matches no host. */
  hostname: string;
  pathname: string;
  query: LinkQuery;
}

// Links are read with this pattern, as the phone's `URL` differs from the browser's.
const LINK = /^(?:([a-z][a-z\d+.-]*:)(?:\/\/([^/?#]*))?)?([^?#]*)(?:\?([^#]*))?/i;

function decode(text: string): string {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

function parseQuery(text: string): LinkQuery {
  const values = new Map<string, string[]>();
  for (const pair of text.split('&').filter(Boolean)) {
    const [name = '', ...rest] = pair.split('=');
    const list = values.get(decode(name)) ?? [];
    if (rest.length > 0) list.push(decode(rest.join('=')));
    values.set(decode(name), list);
  }
  return Object.fromEntries(
    Array.from(values, ([key, list]) => [key, list.length > 1 ? list : list[0]]),
  );
}

/** Reads a link. It never fails: missing parts are empty. */
export function parseLink(href: string): ParsedLink {
  const [, protocol = '', authority = '', pathname = '', query = ''] = LINK.exec(href) ?? [];
  return {
    href,
    protocol: protocol.toLowerCase(),
    hostname: authority.toLowerCase().replace(/:\d+$/, ''),
    pathname,
    query: parseQuery(query),
  };
}

export function pathSegments(path: string): string[] {
  return path.split('/').filter(Boolean);
}
