/*
 * Shows one swatch for each color in a nested palette, with the color's dotted path above it. The
 * palette is flattened first, so nested groups end up in a single list. Both variants go through
 * the same page, and the base palette also sets the flag that stops the warning from being hidden.
 */
import { baseColors, Box, colors, MireoText, Stack, type MireoDebugPageEntry } from '#ui/mireo';

interface Palette {
  [name: string]: string | Palette;
}

/** Lists each color with its path, such as "light.text.primary". */
function listLeaves(palette: Palette, prefix = ''): [name: string, color: string][] {
  // A string ends the recursion, while a nested group is entered with its key and a dot added to
  // the prefix. So { light: { text: { primary: '#000' } } } gives ['light.text.primary', '#000'],
  // and an empty group gives nothing.
  return Object.entries(palette).flatMap(([key, value]): [string, string][] =>
    typeof value === 'string' ? [[prefix + key, value]] : listLeaves(value, `${prefix}${key}.`),
  );
}

export const ColorsTokenDebug: MireoDebugPageEntry<{ palette: Palette; isInternal?: boolean }> = {
  pageName: 'ColorsToken',
  Page: ({ palette, isInternal }) => (
    <Stack space={3} padding={4}>
      <MireoText
        hide={!isInternal}
        variant="error"
        size="display_headline"
        textAlign="center"
        testID="warning"
      >
        FOR INTERNAL USAGE ONLY
      </MireoText>
      {listLeaves(palette).map(([name, backgroundColor]) => (
        <Stack key={name} space={1}>
          <MireoText size="label_tiny" testID={`text_${name}`}>
            {name}
          </MireoText>
          <Box style={{ height: 50, backgroundColor }} />
        </Stack>
      ))}
    </Stack>
  ),
  variants: [
    ['specific', { palette: colors }],
    ['base', { palette: baseColors, isInternal: true }],
  ],
  profilingTimes: [0, 0],
};
