import { withoutQuery } from '#platform/utilities';

/** Whether a picture's name or address is that of a drawing. */
export function isImageSvg(nameOrAddress: string): boolean {
  return withoutQuery(nameOrAddress).split('.').at(-1) === 'svg';
}
