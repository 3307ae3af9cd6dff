/*
 * Declares the manifest with which the client can draw wrapped elements: its transformer returns
 * the element that the record already holds, without creating another.
 */
import { createWidgetTransformer, type PresentationManifest } from '#presentation/client';

import { UncachedElementWrapperWidgetV1 } from './UncachedElementWrapperWidget';

const CORE_NAMESPACE_SCHEMA_VERSION_MAP = { Core: 8, RivuzeCapabilities: 25 };

export const corePresentationManifest = {
  name: 'Core',
  schemaVersionMap: CORE_NAMESPACE_SCHEMA_VERSION_MAP,
  widgetTransformers: () => [
    createWidgetTransformer(UncachedElementWrapperWidgetV1, (widget) => widget.wrappedComponent),
  ],
} satisfies PresentationManifest;
