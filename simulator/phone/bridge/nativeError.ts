/** What a native function rejects with. Callers tell one failure from another by its `code`. */
export function nativeError(code: string): Error & { code: string } {
  return Object.assign(new Error(code), { code });
}
