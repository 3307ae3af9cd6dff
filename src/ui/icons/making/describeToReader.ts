import { readerStopProps } from '#native/accessibility';

/** The accessibility props of a picture. Without a label, it counts as decoration. */
export function describeToReader(label: string | undefined) {
  return label
    ? ({ ...readerStopProps(label), role: 'img' } as const)
    : ({ 'aria-hidden': true } as const);
}
