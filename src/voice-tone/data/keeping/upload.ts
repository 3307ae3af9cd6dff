import type { TelvoUploadEvent } from '#native';

/** Stores a queued conversation and answers the queue. Not built yet: it comes again. */
export async function handleTelvoUpload(_event: TelvoUploadEvent): Promise<void> {}
