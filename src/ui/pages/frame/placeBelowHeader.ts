import { cloneElement, type ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

type RefreshControlElement = ReactElement<RefreshControlProps> | undefined;

/** Moves the refresh control below the header. Otherwise, its spinner would be hidden. */
export function placeBelowHeader(
  control: RefreshControlElement,
  headerHeight: number,
): RefreshControlElement {
  if (!control || control.props.progressViewOffset !== undefined) return control;
  return cloneElement(control, { progressViewOffset: headerHeight });
}
