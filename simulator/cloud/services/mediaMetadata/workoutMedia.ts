import { mediaAddresses } from '../mediaHost/mediaAddresses';

const FORM = /^orvel\.media\.workout\.(.+)-(?:([\d.]+)s|(first|last)|captions)$/;

/**
 * Clips and sounds of camera workouts, with their pictures and captions. There are many, so their ids
 * tell where they are: "orvel.media.workout.lena--warmup-4s", "orvel.media.workout.lena--warmup-first".
 */
export function describeWorkoutMedia(id: string) {
  const [, name, seconds, frame] = FORM.exec(id) ?? [];
  if (!name) return undefined;
  if (frame) return { Mediora: { location: mediaAddresses.picture(name) } };

  const location = seconds
    ? mediaAddresses.clip(name, Number(seconds))
    : mediaAddresses.captions(name);
  return { JWPlayer: { id, location, metadata: { mediaId: `media-${name}` } } };
}
