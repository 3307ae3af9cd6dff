export { liveRegionProps } from './liveRegionProps';
export { readerStopProps } from './readerStopProps';
