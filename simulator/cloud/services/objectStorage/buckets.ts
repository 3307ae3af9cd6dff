import { poolCredentialsFor } from '../../poolCredentials';

interface Bucket {
  name: string;
  region: string;
  /**
   * The identity pool whose credentials sign requests for this bucket. It can lie in another
   * region.
   */
  poolId: string;
  /** The id of the bucket's encryption key. Uploads name it in `x-encryption-key-id`. */
  keyId?: string;
  /** Whether credentials are valid for one item alone, as `credentialsForItem` gives them. */
  isByItem?: boolean;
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

export const workoutBucket = {
  name: 'camera-workouts',
  region: 'simulated-2',
  poolId: 'simulated-1:e61b7d24-9f35-4a08-8c7e-2b40d95a1f63',
  isByItem: true,
} satisfies Bucket;

/** The buckets, one for each feature. */
export const buckets: readonly Bucket[] = [bodyScanBucket, movementBucket, workoutBucket];

/** The pool whose credentials sign requests for that key. */
export const poolOf = ({ poolId, isByItem }: Bucket, key: string) =>
  isByItem ? `${poolId}/${key}` : poolId;

/**
 * Credentials for one item of a camera workout. The token is the account's, and the key begins with
 * the account's id.
 */
export const credentialsForItem = (key: string, sessionToken: string) =>
  poolCredentialsFor(poolOf(workoutBucket, key), sessionToken);
