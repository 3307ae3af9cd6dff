import type { ReactNode } from 'react';
import type { AccessibilityProps, AccessibilityRole, StyleProp, ViewStyle } from 'react-native';

import { formatAccessible } from '#ui/strings';

import {
  createTestIDProp,
  disableAccessibilityForTesting,
  disableAccessibleForiOSTesting,
} from './automation';

/** What every component of the kit accepts. */
export interface RivuzeBaseProps {
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: AccessibilityRole;
  /** Whether screen readers can reach the component. False hides it with all its content. */
  accessible?: boolean;
  accessibilityElementsHidden?: boolean;
  /** If `accessible` is false: uses the iOS variant of the switch for automated tests. */
  enableiOSA11yForStore?: boolean;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function accessibleProp({ accessible, enableiOSA11yForStore }: RivuzeBaseProps) {
  if (accessible !== false) return accessible && { accessible };
  return enableiOSA11yForStore
    ? disableAccessibleForiOSTesting()
    : disableAccessibilityForTesting();
}

/** The accessibility props and test id for a component's outermost view. */
export function extendsBaseProps(props: RivuzeBaseProps): AccessibilityProps & { testID?: string } {
  const { accessibilityLabel: label, accessibilityHint: hint, accessibilityRole } = props;
  const isHidden = props.accessibilityElementsHidden ?? props.accessible === false;

  return {
    ...(label !== undefined && { accessibilityLabel: formatAccessible(label) }),
    ...(hint !== undefined && { accessibilityHint: formatAccessible(hint) }),
    ...(accessibilityRole !== undefined && { accessibilityRole }),
    ...accessibleProp(props),
    accessibilityElementsHidden: isHidden,
    // Browsers only support this prop.
    'aria-hidden': isHidden,
    ...createTestIDProp(props.testID),
  };
}
