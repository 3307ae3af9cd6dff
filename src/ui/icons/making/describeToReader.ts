import { readerStopProps } from '#native/accessibility';

/** A picture is decoration until it has a label. */
export function describeToReader(label: string | undefined) {
  return label
    ? ({ ...readerStopProps, role: 'img', 'aria-label': label } as const)
    : ({ 'aria-hidden': true } as const);
}
