/** Props that make screen readers stop at a drawing, which they would skip otherwise. */
export const readerStopProps: { accessible?: true } = { accessible: true };
