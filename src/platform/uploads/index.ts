export { createUploads, withoutUploads } from './createUploads';
