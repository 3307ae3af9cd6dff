import { NativeDataTransforms } from '#native';

/** Not built yet: its calls aren't measured. */
export const DataTransforms = NativeDataTransforms;
