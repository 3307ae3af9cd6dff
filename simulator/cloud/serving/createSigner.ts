import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';

import type { IdenzaCredentials } from '#native';

class Hash {
  private readonly state;

  constructor(key?: unknown) {
    const bytes = typeof key === 'string' ? utf8ToBytes(key) : key;
    this.state = bytes instanceof Uint8Array ? hmac.create(sha256, bytes) : sha256.create();
  }

  update = (bytes: Uint8Array) => void this.state.update(bytes);
  digest = async () => this.state.digest();
  reset() {}
}

/** How the signatures of a receiver differ from those of the REST services. */
export interface SignatureKind {
  service: string;
  region: string;
  /** Whether the path is escaped once more than it is sent. It is, unless that's ruled out. */
  uriEscapePath?: boolean;
}

/** Creates a signer that signs requests as the holder of these credentials does. */
export async function createSigner(credentials: IdenzaCredentials, kind: SignatureKind) {
  const { SignatureV4 } = await import('@smithy/signature-v4');
  return new SignatureV4({ ...kind, credentials, sha256: Hash, applyChecksum: false });
}
