export { CustomMetadataNames } from './CustomMetadataNames';
export { ZPXDecodeError } from './model/ZPXDeserializer';
export {
  type RecordIdentifier,
  Struct,
  Widget,
  ZPXVersionedObject,
} from './model/ZPXVersionedObject';

// Exports the records by namespace, `WidgetNamespaceVersion` and `ZPXDeserializer`.
export * from './schema';
