import type { DataDeletionScope } from '#core/manifest';

/** Not built yet: nothing of a person is kept until it is. Models, clips and the phone's check stay. */
export async function deleteOnLogout(): Promise<void> {}

/** Not built yet. All goes. */
export async function deleteOnAppDataDeletionRequested(_scope: DataDeletionScope): Promise<void> {}
