/** Asks the presentation service which widgets stand in some slots of some pages. */
export interface PlacementRequest {
  /** The names of the slots, by page id: `{ Homepage: ['scheduled'] }`. */
  pageSlotMappings: Readonly<Record<string, readonly string[]>>;
  requestContext: {
    /** What the service should know for its choice, such as a time zone or an activity type. */
    customMetadata?: Readonly<Record<string, string>>;
    locale?: string;
    /** The client fills this in: the revision of each namespace that the application decodes. */
    supportedSchemas?: Readonly<Record<string, number>>;
    /** The client fills this in: each payload is the JSON text of one metadata record. */
    customMetadataList?: readonly { payload: string }[];
  };
}
