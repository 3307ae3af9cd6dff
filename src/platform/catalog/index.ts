// The closed vocabularies of the catalog service, which describes programs and their results.
export * from './content';
export * from './metrics';
export * from './pages';
export * from './resultQueries';
export * from './schemaVersions';
