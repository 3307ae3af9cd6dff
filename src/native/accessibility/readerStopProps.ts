/** Makes a drawing a stop for the screen reader, which passes it by otherwise. */
export const readerStopProps: { accessible?: true } = { accessible: true };
