import type { VideoError } from '#native/video';

/** Fit for the log: the phone may quote the clip's address, and its query holds a signature. */
export function describeVideoError(error: VideoError): string {
  const text = error.errorString ?? error.localizedDescription ?? 'The clip could not be played.';
  return text.replace(/\?\S+/g, '');
}
