import * as v from 'valibot';

import { TwirlFrame } from '#native';

/**
 * A picture of one of the four sides. After a kill, the camera's data about it may be lost. The
 * types of its other reports are in `#native`.
 */
export const ExtractedFrame = v.object({
  ...v.partial(TwirlFrame, ['timestamp', 'metadata']).entries,
  orientation: v.picklist(['frontImage', 'leftImage', 'rightImage', 'backImage']),
});
export type ExtractedFrame = v.InferOutput<typeof ExtractedFrame>;

export type FrameOrientation = ExtractedFrame['orientation'];

/** The service's names for the files of a scan. */
export const DataPlatformAssetDescriptors = {
  front: 'front',
  left: 'left',
  back: 'back',
  right: 'right',
  textureMap: 'textureMap',
  vertices: 'vertices',
} as const;

/** The side of a photo, as the service names it. */
export type PhotoView = 'front' | 'left' | 'back' | 'right';

export const ImageOrientationMapping = {
  frontImage: 'front',
  backImage: 'back',
  leftImage: 'left',
  rightImage: 'right',
} as const satisfies Record<FrameOrientation, PhotoView>;

const PHOTO_ORDER: readonly string[] = ['front', 'left', 'back', 'right'] satisfies PhotoView[];

export const isPhotoView = (descriptor: string): descriptor is PhotoView =>
  PHOTO_ORDER.includes(descriptor);

export const isFrameImageAsset = ({ descriptor }: { descriptor: string }): boolean =>
  isPhotoView(descriptor);

function rankOf(descriptor: string): number {
  const place = PHOTO_ORDER.indexOf(descriptor);
  return place < 0 ? PHOTO_ORDER.length : place;
}

/** Sorts the photos to the front, in the order front, left, back and right. */
export function compareFrameAssets(a: { descriptor: string }, b: { descriptor: string }): number {
  return rankOf(a.descriptor) - rankOf(b.descriptor) || a.descriptor.localeCompare(b.descriptor);
}
