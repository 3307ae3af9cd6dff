import { connectedPhone } from './connectedPhone';

/** The one way out for requests. It behaves as `fetch` does. */
export function nativeFetch(url: string, init?: RequestInit): Promise<Response> {
  return connectedPhone.fetch(url, init);
}
