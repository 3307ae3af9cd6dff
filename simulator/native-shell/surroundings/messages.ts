import { AbortController } from './AbortController';

type Content = string | ArrayBuffer | Uint8Array | null;
type Pair = [name: string, value: string];
type GivenHeaders = Headers | Record<string, string> | Iterable<Pair>;

export class Headers {
  private readonly values = new Map<string, string>();

  constructor(given: GivenHeaders = []) {
    const pairs = Symbol.iterator in given ? given : Object.entries(given);
    for (const [name, value] of pairs) this.set(name, value);
  }

  get = (name: string) => this.values.get(name.toLowerCase()) ?? null;
  has = (name: string) => this.values.has(name.toLowerCase());
  set = (name: string, value: string) => void this.values.set(name.toLowerCase(), String(value));
  delete = (name: string) => void this.values.delete(name.toLowerCase());
  forEach = (visit: (value: string, name: string) => void) => this.values.forEach(visit);
  [Symbol.iterator] = () => this.values[Symbol.iterator]();
}

/** What a request and an answer have in common. */
class Message {
  readonly headers: Headers;
  readonly body: Content;

  constructor(body: Content, headers?: GivenHeaders) {
    this.body = body;
    this.headers = new Headers(headers);
  }

  async arrayBuffer(): Promise<ArrayBuffer> {
    const bytes = typeof this.body === 'string' ? new TextEncoder().encode(this.body) : this.body;
    // Answers a copy, so that callers may change it.
    return bytes ? new Uint8Array(bytes).buffer : new ArrayBuffer(0);
  }

  async text(): Promise<string> {
    return typeof this.body === 'string'
      ? this.body
      : new TextDecoder().decode(this.body ?? undefined);
  }

  json = async (): Promise<unknown> => JSON.parse(await this.text());
  /** The same object will do as a clone, because its body can be read any number of times. */
  clone = () => this;
}

interface RequestOptions {
  method?: string;
  headers?: GivenHeaders;
  body?: Content;
  signal?: AbortController['signal'];
}

export class Request extends Message {
  readonly url: string;
  readonly method: string;
  readonly signal: AbortController['signal'];

  constructor(url: string, { method = 'GET', headers, body, signal }: RequestOptions = {}) {
    super(body ?? null, headers);
    this.url = url;
    this.method = method;
    this.signal = signal ?? new AbortController().signal;
  }
}

export class Response extends Message {
  readonly url = '';
  readonly status: number;
  readonly ok: boolean;

  constructor(body: Content = null, options: { status?: number; headers?: GivenHeaders } = {}) {
    super(body, options.headers);
    this.status = options.status ?? 200;
    this.ok = this.status >= 200 && this.status < 300;
  }
}
