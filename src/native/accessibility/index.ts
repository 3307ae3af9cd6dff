export { clickProps } from './clickProps';
export { liveRegionProps } from './liveRegionProps';
export { readerStopProps } from './readerStopProps';
export { whenDrawn } from './whenDrawn';
