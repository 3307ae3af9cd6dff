/**
 * Props that make screen readers stop at a drawing, which they would skip otherwise, and read its
 * name. Drawings don't translate `aria-label`, as other views do.
 */
export const readerStopProps = (name: string) =>
  ({ accessible: true, accessibilityLabel: name }) as const;
