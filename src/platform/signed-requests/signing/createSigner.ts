import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { SHA256_HEADER, SignatureV4, UNSIGNED_PAYLOAD } from '@smithy/signature-v4';

import type { IdenzaCredentials } from '#native';

type Data = string | ArrayBuffer | ArrayBufferView;

function toBytes(data: Data): Uint8Array {
  if (typeof data === 'string') return utf8ToBytes(data);
  if (ArrayBuffer.isView(data))
    return new Uint8Array(data.buffer, data.byteOffset, data.byteLength);
  return new Uint8Array(data);
}

/** A hash for the signer, because the phone's engine has none. */
class Sha256 {
  private readonly hash;

  constructor(secret?: Data) {
    this.hash = secret === undefined ? sha256.create() : hmac.create(sha256, toBytes(secret));
  }

  update(data: Data): void {
    this.hash.update(toBytes(data));
  }

  async digest(): Promise<Uint8Array> {
    return this.hash.digest();
  }
}

/** The header that replaces a body's hash, for a file that is too large to read into memory. */
export const unreadBody = { [SHA256_HEADER]: UNSIGNED_PAYLOAD };

export interface Signer {
  credentials: IdenzaCredentials;
  region: string;
  service: string;
  /**
   * Whether to escape the path again. File storage needs it as it is sent, while our REST services
   * expect it escaped once more.
   */
  uriEscapePath: boolean;
}

export function createSigner(signer: Signer) {
  return new SignatureV4({ ...signer, sha256: Sha256, applyChecksum: false });
}
