import { nativeModule } from '../nativeModule';

/** Temporary credentials of an identity pool, for clients that sign their own requests. */
export interface IdenzaCredentials {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
}

export interface IdenzaAuthenticationModule {
  /** The credentials for the signed-in account. Rejects with an error that has a `code`. */
  getQsnIdenzaCredentials(poolId: string, region: string): Promise<IdenzaCredentials>;
  /** The account's identity in this pool. Rejects like `getQsnIdenzaCredentials`. */
  getEphemeralIdenzaId(poolId: string, region: string): Promise<string>;
}

export const IdenzaAuthentication =
  nativeModule<IdenzaAuthenticationModule>('IdenzaAuthentication');
