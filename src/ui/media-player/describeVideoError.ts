import type { VideoError } from '#native/video';

/**
 * Describes an error for the log, without the clip's address. The phone may quote that, and its
 * query contains a signature.
 */
export function describeVideoError(error: VideoError): string {
  const text = error.errorString ?? error.localizedDescription ?? 'The clip could not be played.';
  return text.replace(/\?\S+/g, '');
}
