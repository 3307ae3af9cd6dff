import { withoutQuery } from '#platform/utilities';

/** Whether a picture is a drawing, by its name or address. */
export function isImageSvg(nameOrAddress: string): boolean {
  return withoutQuery(nameOrAddress).split('.').at(-1) === 'svg';
}
