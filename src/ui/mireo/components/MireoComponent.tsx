import { Box, type BoxProps } from '../layout/Box';
import type { ThemeChoice } from '../theme/resolveTheme';

export interface MireoComponentProps extends BoxProps {
  hide?: boolean;
}

/** The outer view of every component. */
export function MireoComponent({
  variant: _variant,
  size: _size,
  hide,
  ...box
}: MireoComponentProps & ThemeChoice) {
  return hide ? null : <Box {...box} />;
}
