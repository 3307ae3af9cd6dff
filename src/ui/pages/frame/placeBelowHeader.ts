import { cloneElement } from 'react';
import type { ScrollViewProps } from 'react-native';

type RefreshControlElement = ScrollViewProps['refreshControl'];

/** The control's spinner would otherwise turn behind the header. */
export function placeBelowHeader(
  control: RefreshControlElement,
  headerHeight: number,
): RefreshControlElement {
  if (!control || control.props.progressViewOffset !== undefined) return control;
  return cloneElement(control, { progressViewOffset: headerHeight });
}
