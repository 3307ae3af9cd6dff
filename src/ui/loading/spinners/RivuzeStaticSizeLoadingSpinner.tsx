import { RivuzeActivityIndicator } from './RivuzeActivityIndicator';

interface RivuzeStaticSizeLoadingSpinnerProps {
  visible?: boolean;
  size?: number | 'base';
}

export function RivuzeStaticSizeLoadingSpinner({
  visible,
  size,
}: RivuzeStaticSizeLoadingSpinnerProps) {
  return visible ? <RivuzeActivityIndicator size={size === 'base' ? undefined : size} /> : null;
}
