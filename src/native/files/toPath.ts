class FilePathError extends Error {
  override name = 'FilePathError';
}

/**
 * Takes an address that begins with "file://" too. It refuses what the phone would read as another
 * path: "%", which it decodes, and "..", which leads out of the directory.
 */
export function toPath(path: string): string {
  const plain = path.replace(/^file:\/\//, '');
  if (plain.startsWith('/') && !/%|(^|\/)\.\.(\/|$)/.test(plain)) return plain;
  throw new FilePathError(`This is no path of a private file: ${path}`);
}
