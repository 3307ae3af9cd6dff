export { readerStopProps } from './readerStopProps';
