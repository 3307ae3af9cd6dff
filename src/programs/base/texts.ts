import { withoutQuery } from '#platform/utilities';

/** A title as part of a key: "Warm up & cool down" gives "warm-up-cool-down". */
export function slugify(text: string): string {
  return text
    .toLowerCase()
    .replace(/[^\w ]/g, '')
    .replace(/ +/g, '-');
}

/** Whether a picture's name or address is that of a drawing. */
export function isImageSvg(nameOrAddress: string): boolean {
  return withoutQuery(nameOrAddress).split('.').at(-1) === 'svg';
}
