import { IdenzaAuthentication, type IdenzaCredentials } from '#native';

/** An identity pool's temporary credentials, for a signer that refreshes them before each use. */
export class QsnIdenzaCredentials implements IdenzaCredentials {
  accessKeyId = '';
  secretAccessKey = '';
  sessionToken = '';
  readonly idenzaFederatedIdentityPoolId: string;
  readonly idenzaFederatedIdentityPoolRegion: string;

  constructor(poolId: string, region: string) {
    this.idenzaFederatedIdentityPoolId = poolId;
    this.idenzaFederatedIdentityPoolRegion = region;
  }

  /** Always true, because only the phone knows when they expire, and who is signed in by now. */
  needsRefresh(): boolean {
    return true;
  }

  refresh(callback: (error?: unknown) => void): void {
    void this.refreshPromise().then(() => callback(), callback);
  }

  async refreshPromise(): Promise<void> {
    const fresh = await IdenzaAuthentication.getQsnIdenzaCredentials(
      this.idenzaFederatedIdentityPoolId,
      this.idenzaFederatedIdentityPoolRegion,
    );
    this.accessKeyId = fresh.accessKeyId;
    this.secretAccessKey = fresh.secretAccessKey;
    this.sessionToken = fresh.sessionToken;
  }
}
