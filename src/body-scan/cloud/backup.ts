interface PrivacyContext {
  privacyPref: { bodyBackupsEnabled?: boolean };
}

/** Not built yet. It carries the person's choice to the backup, and is no proof of it. */
export function newPrivacyContextToken(_context: PrivacyContext, _signingText?: string): string {
  return '';
}

/** A file of a scan, and where it lies on the phone. */
export interface SessionFile {
  assetId: string;
  path: string;
}

/** Not built yet. */
export async function saveSessionAssets(
  _sessionId: string,
  _files: readonly SessionFile[],
  _privacyContextToken: string,
): Promise<void> {
  throw new Error('Not built yet');
}

/** Not built yet. Brings back all files of a session, each to the path that it's given. */
export async function downloadSessionAssets(
  _sessionId: string,
  _privacyContextToken: string,
  _pathOf: (assetId: string) => string,
): Promise<void> {
  throw new Error('Not built yet');
}
