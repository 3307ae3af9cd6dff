/** An address as the log may show it: its query and fragment can hold signatures and tokens. */
export function withoutQuery(url: string): string {
  return url.replace(/[?#].*/s, '');
}
