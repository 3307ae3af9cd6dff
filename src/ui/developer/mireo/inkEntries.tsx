/*
 * Shows the kit's icons and text sizes in its ink variants. The names come from the kit's own
 * lists, so an addition there appears here without a change. Icons get a variant for each pair of
 * ink and size, while texts vary by ink and show the sizes together on one page.
 */
import {
  allIconNames,
  allInkVariants,
  allTextSizes,
  MireoIcon,
  MireoText,
  Stack,
  Tiles,
  type IconLook,
  type InkVariant,
  type MireoDebugPageEntry,
} from '#ui/mireo';

import { crossVariants } from './crossVariants';
import { useDisabling } from './useDisabling';

export const MireoIconDebug: MireoDebugPageEntry<IconLook> = {
  pageName: 'MireoIcon',
  Page: (look) => (
    <Tiles columns={2} space={10} padding={4}>
      {allIconNames.map((icon) => (
        <Stack key={icon} space={2} align="center">
          <MireoIcon icon={icon} {...look} />
          <MireoText size="label_small" testID={`text_${icon}`}>
            {icon}
          </MireoText>
        </Stack>
      ))}
    </Tiles>
  ),
  variants: crossVariants(allInkVariants, ['sm', 'lg']),
  profilingTimes: [10, 5],
};

/**
 * A component of its own because it needs state: the toggle disables the texts of all sizes at
 * once.
 */
function Texts({ variant }: { variant: InkVariant }) {
  const [isDisabled, toggle] = useDisabling('toggle_isDisabled');

  return (
    <Stack space={3} padding={4}>
      {toggle}
      {allTextSizes.map((size) => (
        <MireoText key={size} variant={variant} size={size} isDisabled={isDisabled} testID={size}>
          {size}
        </MireoText>
      ))}
    </Stack>
  );
}

export const MireoTextDebugPage: MireoDebugPageEntry<{ variant: InkVariant }> = {
  pageName: 'MireoText',
  Page: Texts,
  variants: allInkVariants.map((variant) => [variant, { variant }]),
  profilingTimes: [15, 9],
};
