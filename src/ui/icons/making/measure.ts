import type { PictureProps } from './Picture';

/** The size of a picture. Missing measures follow from the original size. */
export function measure(
  { width, height }: Pick<PictureProps, 'width' | 'height'>,
  natural: { width: number; height: number },
): { width: number | string; height: number | string } {
  const ratio = natural.width / natural.height;
  if (width !== undefined) {
    return { width, height: height ?? (typeof width === 'number' ? width / ratio : width) };
  }
  if (height !== undefined) {
    return { width: typeof height === 'number' ? height * ratio : height, height };
  }
  return { width: natural.width, height: natural.height };
}
