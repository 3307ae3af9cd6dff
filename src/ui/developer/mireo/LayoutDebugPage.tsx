/*
 * Shows how the kit's two layout containers space their children, using faintly tinted boxes whose
 * borders make the gaps visible. The variant's layout value picks the container, and the same
 * sample boxes fill both.
 */
import { StyleSheet } from 'react-native';

import { range } from '#platform/utilities';
import { Box, Stack, Tiles, type MireoDebugPageEntry } from '#ui/mireo';

const samples = (count: number) =>
  range(0, count).map((key) => <Box key={key} style={styles.sample} />);

export const LayoutDebugPage: MireoDebugPageEntry<{ layout: 'stack' | 'tiles' }> = {
  pageName: 'Layout',
  // The tiles case nests a second two-column grid in one cell. Its neighbor has no height of its
  // own, unlike the samples, which are 50 high.
  Page: ({ layout }) =>
    layout === 'stack' ? (
      <Stack space={4} paddingX={5}>
        {samples(3)}
      </Stack>
    ) : (
      <Tiles columns={2} space={4} paddingX={5}>
        <Box flex="fluid" style={styles.fluid} />
        <Tiles columns={2} space={4}>
          {samples(4)}
        </Tiles>
        {samples(2)}
      </Tiles>
    ),
  variants: [
    ['stack', { layout: 'stack' }],
    ['tiles', { layout: 'tiles' }],
  ],
  profilingTimes: [12, 8],
};

const styles = StyleSheet.create({
  sample: { height: 50, backgroundColor: '#6100ff0d', borderWidth: 1, borderColor: '#6100ff4d' },
  fluid: {
    backgroundColor: 'rgba(255, 0, 255, 0.05)',
    borderWidth: 1,
    borderColor: 'rgba(255, 0, 255, 0.3)',
  },
});
