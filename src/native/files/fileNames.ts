/** Converts a service's id to a file name, which must not contain "/" or "%". */
export const toFileName = (id: string): string =>
  encodeURIComponent(id)
    .replaceAll('%', '=')
    .replace(/^\.|\.(?=part$)/g, '=2E');

export const fromFileName = (name: string): string => decodeURIComponent(name.replaceAll('=', '%'));
