import { beforeEach, expect, test, vi } from 'vitest';

import { deviceFetch } from './deviceFetch';

/** The phone's `XMLHttpRequest`, as far as requests need it. It answers without a timer. */
class PhoneRequest {
  static latest: PhoneRequest;
  static outcome: 'load' | 'error' | 'timeout' | 'silence' = 'load';
  status = 503;
  response = 'Later';
  sent: unknown;
  asked: string[] = [];
  onload = () => {};
  onerror = () => {};
  ontimeout = () => {};
  onabort = () => {};
  onloadend = () => {};

  constructor() {
    PhoneRequest.latest = this;
  }
  open = (...request: string[]) => this.asked.push(...request);
  setRequestHeader = (...header: string[]) => this.asked.push(...header);
  getAllResponseHeaders = () => 'date: Fri, 13 Jun 2025 07:30:00 GMT\r\nretry-after: 60\r\n';
  abort = () => this.onabort();
  send(body: unknown) {
    this.sent = body;
    if (PhoneRequest.outcome !== 'silence') queueMicrotask(this[`on${PhoneRequest.outcome}`]);
  }
}

const ADDRESS = 'https://host.test/a';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('XMLHttpRequest', PhoneRequest);
});

test('a request is answered without a timer, as Android runs none in the background', async () => {
  PhoneRequest.outcome = 'load';
  const init = { method: 'post', headers: { map: 'token' }, body: '{}' };
  const response = await deviceFetch(ADDRESS, init);

  expect([response.status, await response.text()]).toEqual([503, 'Later']);
  expect(response.headers.get('Retry-After')).toBe('60');
  expect(response.headers.get('Date')).toBe('Fri, 13 Jun 2025 07:30:00 GMT');
  expect(PhoneRequest.latest.asked).toEqual(
    expect.arrayContaining(['POST', ADDRESS, 'map', 'token']),
  );
  expect(PhoneRequest.latest.sent).toBe('{}');
});

test("so are a lost network, the phone's own time limit, and a request that is given up", async () => {
  PhoneRequest.outcome = 'error';
  await expect(deviceFetch(ADDRESS)).rejects.toThrow('Network request failed');
  PhoneRequest.outcome = 'timeout';
  await expect(deviceFetch(ADDRESS)).rejects.toThrow('Network request timed out');

  PhoneRequest.outcome = 'silence';
  const attempt = new AbortController();
  const request = deviceFetch(ADDRESS, { signal: attempt.signal });
  attempt.abort();
  await expect(request).rejects.toMatchObject({ name: 'AbortError' });
  await expect(deviceFetch(ADDRESS, { signal: attempt.signal })).rejects.toMatchObject({
    name: 'AbortError',
  });
});
