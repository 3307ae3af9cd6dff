interface Bucket {
  name: string;
  region: string;
  /** Whose credentials sign for it. It can lie in another region. */
  poolId: string;
}

export const bodyScanBucket: Bucket = {
  name: 'body-scan-sessions',
  region: 'simulated-2',
  poolId: 'simulated-1:8d2e7b60-41f3-4c0a-9a57-6be1f0c4d982',
};

/** One for each feature. */
export const buckets: readonly Bucket[] = [bodyScanBucket];
