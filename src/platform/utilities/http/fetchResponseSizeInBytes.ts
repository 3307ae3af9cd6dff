/** The size of a response according to its headers, or -1 without one. */
export function fetchResponseSizeInBytes(response: Response): number {
  const size = Number.parseInt(response.headers.get('Content-Length') ?? '', 10);
  return Number.isNaN(size) ? -1 : size;
}
