/** A key without "=" has no value, and one that comes several times has a list. */
export type LinkQuery = Readonly<Record<string, string | readonly string[] | undefined>>;

export interface ParsedLink {
  href: string;
  /** In lower case, with its colon. */
  protocol: string;
  /** In lower case. A user's name before it stays part of it, so that it matches no host. */
  hostname: string;
  pathname: string;
  query: LinkQuery;
}

// The phone's own `URL` differs from the browser's, and a link must mean the same to both.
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

/** It never fails: what a text lacks is empty. */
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
