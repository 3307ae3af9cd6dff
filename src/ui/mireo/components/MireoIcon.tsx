import type { IconLook } from '../theme/inkThemes';
import { useTheme } from '../theme/MireoThemeProvider';
import { useThemeProps } from '../theme/useThemeProps';
import { MireoComponent, type MireoComponentProps } from './MireoComponent';
import { mireoIconMap, type MireoIconName } from './mireoIconMap';

type MireoIconProps = MireoComponentProps & IconLook & { icon: MireoIconName };

export function MireoIcon({ icon, variant = 'primary', size, ...box }: MireoIconProps) {
  const { _svg, ...themed } = useThemeProps(useTheme().components.MireoIcon, { variant, size });
  const Drawing = mireoIconMap[icon];

  return (
    <MireoComponent {...box} {...themed}>
      <Drawing key={_svg?.color} {..._svg} />
    </MireoComponent>
  );
}
