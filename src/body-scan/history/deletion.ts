/** Not built yet. Notes when the person asked, so that the cloud's older scans can be hidden. */
export async function prepareScanDeletion(): Promise<void> {}

/** Not built yet. Deletes all scans that the phone holds of the person, with their files. */
export async function deleteStoredScans(): Promise<void> {}
