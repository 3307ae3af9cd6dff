export { NativePicture } from './NativePicture';
