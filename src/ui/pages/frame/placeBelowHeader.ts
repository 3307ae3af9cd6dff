import { cloneElement, type ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

type RefreshControlElement = ReactElement<RefreshControlProps> | undefined;

/** The control's spinner would otherwise turn behind the header. */
export function placeBelowHeader(
  control: RefreshControlElement,
  headerHeight: number,
): RefreshControlElement {
  if (!control || control.props.progressViewOffset !== undefined) return control;
  return cloneElement(control, { progressViewOffset: headerHeight });
}
