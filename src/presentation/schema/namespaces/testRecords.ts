// Records for trying out data binding and custom metadata.

import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyValue, nested } from '../model/fields';
import { CustomMetadata, DataBoundProp } from './core';
import { traits } from './coreFields';

const { struct, widget } = familiesOf('Test');

/**
 * The second argument is the base of the family, so its versions are also instances of
 * `DataBoundProp`.
 */
export const TestDataBoundProp = struct('TestDataBoundProp', DataBoundProp);
export class TestDataBoundPropV1 extends record(TestDataBoundProp, 1, { testProp: anyValue }) {}

export const TestDataBoundWidget = widget('TestDataBoundWidget');
/**
 * Names the base instead of a version, so that a prop is accepted by what it extends.
 */
export class TestDataBoundWidgetV1 extends record(TestDataBoundWidget, 1, {
  dataBoundProp: nested(DataBoundProp),
  ...traits,
}) {}

export const TestCustomMetadata = struct('TestCustomMetadata', CustomMetadata);
/**
 * Remains recognizable as `CustomMetadata` after encoding and decoding, through the base given
 * above.
 */
export class TestCustomMetadataV1 extends record(TestCustomMetadata, 1, { testProp: anyValue }) {}
