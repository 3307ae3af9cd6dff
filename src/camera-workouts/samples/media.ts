/**
 * The ids of a file's parts in the media metadata service. They contain the file's name and length.
 */
export function mediaOf(name: string, seconds: number) {
  const id = `orvel.media.workout.${name}`;
  return { clip: `${id}-${seconds}s`, first: `${id}-first`, captions: `${id}-captions` };
}
