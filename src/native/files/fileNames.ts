/** An id comes from a service, and a file's name may hold neither "/" nor "%". */
export const toFileName = (id: string): string =>
  encodeURIComponent(id)
    .replaceAll('%', '=')
    .replace(/^\.|\.(?=part$)/g, '=2E');

export const fromFileName = (name: string): string => decodeURIComponent(name.replaceAll('=', '%'));
