export { NativeVideo } from './NativeVideo';
export type { NativeVideoHandle, NativeVideoProps, VideoError } from './NativeVideoProps';
