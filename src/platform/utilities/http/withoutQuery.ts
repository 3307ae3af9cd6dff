/**
 * Removes the query and fragment of an address for the log, because they can contain signatures and
 * tokens.
 */
export function withoutQuery(url: string): string {
  return url.replace(/[?#].*/s, '');
}
