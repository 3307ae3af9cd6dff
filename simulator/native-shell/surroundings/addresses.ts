type Pair = [name: string, value: string];
type Given = string | Record<string, string> | Iterable<Pair>;

const decode = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));

function toPairs(given: Given): Pair[] {
  if (typeof given !== 'string') {
    return Symbol.iterator in given ? [...given] : Object.entries(given);
  }
  return given
    .replace(/^\?/, '')
    .split('&')
    .filter(Boolean)
    .map((part) => {
      const [name = '', ...value] = part.split('=');
      return [decode(name), decode(value.join('='))];
    });
}

export class URLSearchParams {
  private readonly pairs: Pair[];

  constructor(given: Given = '') {
    this.pairs = toPairs(given);
  }

  getAll = (name: string) => this.pairs.flatMap(([other, value]) => (other === name ? value : []));
  get = (name: string) => this.getAll(name)[0] ?? null;
  has = (name: string) => this.get(name) !== null;
  keys = () => this.pairs.map(([name]) => name)[Symbol.iterator]();
  [Symbol.iterator] = () => this.pairs[Symbol.iterator]();

  toString = () => this.pairs.map((pair) => pair.map(encodeURIComponent).join('=')).join('&');
}

const ADDRESS = /^([a-z][\w+.-]*:)\/\/([^/?#:]*)(:\d+)?([^?#]*)(\?[^#]*)?(#.*)?$/i;

/** Reads whole addresses only, because no caller asks for relative ones. */
export class URL {
  readonly href: string;
  readonly protocol: string;
  readonly hostname: string;
  readonly host: string;
  readonly origin: string;
  readonly pathname: string;
  readonly search: string;
  readonly searchParams: URLSearchParams;

  constructor(address: string | URL) {
    const parts = ADDRESS.exec(String(address));
    if (!parts) throw new TypeError(`Invalid URL: ${String(address)}`);

    const [, protocol = '', hostname = '', port = '', path = '', search = '', hash = ''] = parts;
    this.protocol = protocol.toLowerCase();
    this.hostname = hostname.toLowerCase();
    this.host = this.hostname + port;
    this.origin = `${this.protocol}//${this.host}`;
    this.pathname = encodeURI(path || '/').replaceAll('%25', '%');
    this.search = search;
    this.searchParams = new URLSearchParams(search);
    this.href = this.origin + this.pathname + search + hash;
  }

  toString = () => this.href;
}
