/*
 * Shows a list of component pages and, after a press, one of them in a chosen variant. The host
 * keeps the open entry and the entry view keeps the chosen variant, so going back to the list
 * forgets the variant. The provider wraps the host, because the host itself reads and sets the
 * color mode.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { MireoButton } from '../components/MireoButton';
import { MireoSelectableButton } from '../components/MireoSelectableButton';
import { MireoText } from '../components/MireoText';
import { Columns, Stack } from '../layout/arrangements';
import { Box } from '../layout/Box';
import { useColorMode } from '../theme/colorMode';
import { colors } from '../theme/colors';
import { MireoProvider } from '../theme/MireoProvider';
import type { MireoDebugPageEntry } from './MireoDebugPageEntry';

interface ChoicesProps {
  /**
   * The names are also React keys, so they have to differ from one another.
   */
  names: readonly string[];
  /**
   * An index into `names`, starting at 0.
   */
  chosen: number;
  onChoose: (index: number) => void;
}

function Choices({ names, chosen, onChoose }: ChoicesProps) {
  return (
    <ScrollView horizontal style={styles.choices}>
      <Columns space={2} paddingX={4}>
        {names.map((name, index) => (
          <MireoButton
            key={name}
            size="sm"
            variant={index === chosen ? 'primary' : 'secondary'}
            onPress={() => onChoose(index)}
          >
            {name}
          </MireoButton>
        ))}
      </Columns>
    </ScrollView>
  );
}

function Entry({ Page, pageName, variants, profilingTimes, profilingCount }: MireoDebugPageEntry) {
  // The list replaces this component between two entries, so each opened entry starts again at its
  // first variant.
  const [chosen, setChosen] = useState(0);
  // An entry without variants gives undefined props here, and spreading those adds nothing to the
  // page.
  const [, props] = variants[chosen] ?? [];

  // The `key` on the lower ScrollView mounts the page anew for each choice, so neither its state
  // nor the scroll position carries over from one variant to the next.
  return (
    <>
      <Choices names={variants.map(([name]) => name)} chosen={chosen} onChoose={setChosen} />
      <Box paddingX={4}>
        <MireoText role="heading" size="title_4_emphasized">
          {pageName}
        </MireoText>
        <MireoText variant="secondary" size="label_tiny">
          Profiling times: {profilingTimes.join(', ')}
          {profilingCount !== undefined && `; count: ${profilingCount}`}
        </MireoText>
      </Box>
      <ScrollView key={chosen} contentContainerStyle={styles.stage}>
        <Page {...props} />
      </ScrollView>
    </>
  );
}

function Host({ entries }: { entries: readonly MireoDebugPageEntry[] }) {
  const { colorMode, setColorMode } = useColorMode();
  // While this is undefined, the list shows and the button that leads back to it is hidden. The
  // other button then stands alone, which is why the row changes from "between" to "right".
  const [entry, setEntry] = useState<MireoDebugPageEntry>();
  const otherMode = colorMode === 'light' ? 'dark' : 'light';

  return (
    <Stack flex="fluid" space={2} style={{ backgroundColor: colors[colorMode].background.primary }}>
      <Columns alignX={entry ? 'between' : 'right'} paddingY={1}>
        <MireoButton hide={!entry} variant="tertiary" size="sm" onPress={() => setEntry(undefined)}>
          All pages
        </MireoButton>
        <MireoButton variant="tertiary" size="sm" onPress={() => setColorMode(otherMode)}>
          Go {otherMode}
        </MireoButton>
      </Columns>
      {entry ? (
        <Entry {...entry} />
      ) : (
        <ScrollView>
          <Stack space={2} padding={4}>
            {entries.map((one) => (
              <MireoSelectableButton
                key={one.pageName}
                title={one.pageName}
                onPress={() => setEntry(one)}
              />
            ))}
          </Stack>
        </ScrollView>
      )}
    </Stack>
  );
}

/** A list of pages that show components, each with its variants and both color modes. */
export function MireoDebugPage({ entries }: { entries: readonly MireoDebugPageEntry[] }) {
  return (
    <MireoProvider>
      <Host entries={entries} />
    </MireoProvider>
  );
}

/**
 * A ScrollView grows and shrinks by default. `choices` turns both off, so that the bar keeps the
 * height of its buttons and the page below gets the rest.
 */
const styles = StyleSheet.create({
  choices: { flexGrow: 0, flexShrink: 0 },
  // Without this minimum, a page that fills its parent would have no height.
  stage: { flexGrow: 1, minHeight: 480 },
});
