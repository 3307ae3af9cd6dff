/** The ids of the custom metadata providers. `CustomMetadataNames[id]` names one in metrics. */
export enum CustomMetadataNames {
  TestCustomMetadata = 0,
}
