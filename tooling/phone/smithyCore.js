// @ts-nocheck: The library has types for its entries alone.

// The parts of `@smithy/core` that signing requests uses, for the phone's bundles. The library's
// own entries would include schemas, streams and protocols, some 150 kB.
export { escapeUri } from '../../node_modules/@smithy/core/dist-es/submodules/protocols/util-uri-escape/escape-uri';
export { isArrayBuffer } from '../../node_modules/@smithy/core/dist-es/submodules/serde/is-array-buffer/is-array-buffer';
export {
  fromHex,
  toHex,
} from '../../node_modules/@smithy/core/dist-es/submodules/serde/util-hex-encoding/hex-encoding';
export { fromUtf8 } from '../../node_modules/@smithy/core/dist-es/submodules/serde/util-utf8/fromUtf8.browser';
export { toUint8Array } from '../../node_modules/@smithy/core/dist-es/submodules/serde/util-utf8/toUint8Array.browser';
export { writeKey } from '../../node_modules/@smithy/core/dist-es/submodules/serde/writeKey';
export { hasOwn } from '../../node_modules/@smithy/core/dist-es/submodules/transport/hasOwn';
export { HttpRequest } from '../../node_modules/@smithy/core/dist-es/submodules/transport/httpRequest';
export { normalizeProvider } from '../../node_modules/@smithy/core/dist-es/submodules/transport/normalizeProvider';
