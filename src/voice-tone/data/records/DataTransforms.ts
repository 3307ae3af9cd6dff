/*
 * Passes two native functions through one metrics decorator, each labelled with its own name, for
 * callers to use instead.
 */
import { NativeDataTransforms } from '#native';
import { createMetrics } from '#platform/metrics';

const { decorateAsync } = createMetrics({ serviceName: 'VBMDataTransforms' });

export const DataTransforms = {
  convertPEToColor: decorateAsync('convertPEToColor')(NativeDataTransforms.convertPEToColor),
  getDescriptorOrder: decorateAsync('getDescriptorOrder')(NativeDataTransforms.getDescriptorOrder),
};
