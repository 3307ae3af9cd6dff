import { cloneElement } from 'react';
import type { ScrollViewProps } from 'react-native';

type RefreshControlElement = ScrollViewProps['refreshControl'];

/** Moves the refresh control below the header. Otherwise, its spinner would be hidden. */
export function placeBelowHeader(
  control: RefreshControlElement,
  headerHeight: number,
): RefreshControlElement {
  if (!control || control.props.progressViewOffset !== undefined) return control;
  return cloneElement(control, { progressViewOffset: headerHeight });
}
