import { createOriginSafelistValidator } from '#ui/pages';

function pathAndQueryOf(address: string): string {
  const rest = address.replace(/^\w+:\/\/[^/?#]*\/?/, '').replace(/#.*$/, '');
  try {
    return decodeURI(rest);
  } catch {
    return rest;
  }
}

/**
 * Whether two addresses are the same page. Web views rewrite an address before they ask about it: a
 * slash after the host, escapes, and upper or lower case.
 */
export function isSamePage(page: string, address: string): boolean {
  const isSameOrigin = createOriginSafelistValidator([page])(address);
  return isSameOrigin && pathAndQueryOf(page) === pathAndQueryOf(address);
}
