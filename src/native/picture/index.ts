export { NativePicture } from './NativePicture';
export type { NativePictureProps } from './NativePictureProps';
