class FilePathError extends Error {
  override name = 'FilePathError';
}

/**
 * Checks a path, which may also begin with "file://". It refuses paths that the phone would change:
 * with "%", which it decodes, and with "..", which leaves the directory.
 */
export function toPath(path: string): string {
  const plain = path.replace(/^file:\/\//, '');
  if (plain.startsWith('/') && !/%|(^|\/)\.\.(\/|$)/.test(plain)) return plain;
  throw new FilePathError(`This is no path of a private file: ${path}`);
}
