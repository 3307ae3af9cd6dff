export type SchemaVersions = Readonly<Record<string, number>>;

let supportedSchemas: SchemaVersions = {};

/**
 * Sets the schemas that the service may use. If several features name a namespace, the highest
 * revision is used.
 */
export function setSupportedSchemas(maps: readonly SchemaVersions[]): void {
  const versions = new Map<string, number>();
  for (const [namespace, version] of maps.flatMap((map) => Object.entries(map))) {
    versions.set(namespace, Math.max(version, versions.get(namespace) ?? version));
  }
  supportedSchemas = Object.fromEntries(versions);
}

export function getDefaultSupportedSchemas(): SchemaVersions {
  return supportedSchemas;
}
