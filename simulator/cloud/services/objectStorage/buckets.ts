interface Bucket {
  name: string;
  region: string;
  /** Whose credentials sign for it. It can lie in another region. */
  poolId: string;
  /** Of the key that the storage encrypts with. Whoever writes names it in `x-encryption-key-id`. */
  keyId?: string;
}

export const bodyScanBucket: Bucket = {
  name: 'body-scan-sessions',
  region: 'simulated-2',
  poolId: 'simulated-1:8d2e7b60-41f3-4c0a-9a57-6be1f0c4d982',
};

export const movementBucket = {
  name: 'movement-sessions',
  region: 'simulated-3',
  poolId: 'simulated-1:5c0f9a13-2e86-4d7b-b1c5-90ad34e7f612',
  keyId: 'simulated-storage-key',
} satisfies Bucket;

/** One for each feature. */
export const buckets: readonly Bucket[] = [bodyScanBucket, movementBucket];
