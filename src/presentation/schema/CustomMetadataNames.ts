/** The ids of the custom metadata providers. `CustomMetadataNames[id]` is the name in metrics. */
export enum CustomMetadataNames {
  TestCustomMetadata = 0,
}
