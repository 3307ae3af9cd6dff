/** The size that a response announces, or -1 when it announces none. */
export function fetchResponseSizeInBytes(response: Response): number {
  const size = Number.parseInt(response.headers.get('Content-Length') ?? '', 10);
  return Number.isNaN(size) ? -1 : size;
}
