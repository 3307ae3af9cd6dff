/*
 * Shows the Mireo components in light and in dark mode, then whole page layouts. Mireo renders the
 * same Components element once per mode, inside a wrapper that sets the mode, so the two sections
 * can be compared piece by piece. The page layouts stand outside those wrappers, in boxes of fixed
 * height that keep them from filling the gallery.
 */
import { mediaAddresses } from '#simulator/cloud';
import {
  allIconNames,
  allInkVariants,
  allTextSizes,
  Box,
  colors,
  MireoButton,
  MireoColorModeWrapper,
  MireoIcon,
  MireoPageLayout,
  MireoPagination,
  MireoSelectableButtonGroup,
  MireoSpinner,
  MireoText,
  Stack,
  type MireoPrimerPageData,
} from '#ui/mireo';

import { Example, Row, Section } from '../parts';

/**
 * The const assertion keeps the ids and the icon as literal types instead of plain strings. One
 * buttonId has to stay "ride", since the button group names it as its first selection.
 */
const CHOICES = [
  { buttonId: 'walk', title: 'Walking' },
  { buttonId: 'ride', title: 'Cycling', subTitle: 'Indoors or outdoors', icon: 'Bike' },
] as const;

/**
 * Each subject serves twice, as a word in the title and as the name of the picture: "sleep" gives
 * "Learn about your sleep" and the sleep picture. The return type on the callback checks the
 * literals in place, so "dark" is not widened to string nor the gradient entries to loose arrays.
 */
const PRIMER_PAGES = ['activity', 'sleep'].map((subject): MireoPrimerPageData => ({
  title: `Learn about your ${subject}`,
  subTitle: 'Swipe to either side: the pages go round.',
  image: mediaAddresses.picture(subject, 0.5),
  colorMode: 'dark',
  backgroundColor: colors.dark.background.primary,
  gradient: [
    [colors.dark.background.primary, 45, 0],
    [colors.dark.background.primary, 75, 1],
  ],
}));

/**
 * The mode goes both to the wrapper and to the background of the Stack. They must agree, or
 * components of one mode would stand on the ground of the other.
 */
export default function Mireo() {
  return (
    <>
      {(['light', 'dark'] as const).map((mode) => (
        <Section key={mode} title={`In ${mode} mode`}>
          <Example fullWidth>
            <MireoColorModeWrapper colorMode={mode}>
              <Stack
                space={4}
                padding={6}
                style={{ backgroundColor: colors[mode].background.primary }}
              >
                <Components />
              </Stack>
            </MireoColorModeWrapper>
          </Example>
        </Section>
      ))}
      <Section title="Interstitial page">
        <Box style={{ height: 260 }}>
          <MireoPageLayout variant="processing" title="Loading your results" />
        </Box>
        <Box style={{ height: 300 }}>
          <MireoPageLayout variant="success" title="Your plan is ready" />
        </Box>
      </Section>
      <Section title="Primer pages" note="Their lower part: each is as high as the window.">
        <Example fullWidth>
          <Box alignY="bottom" style={{ height: 520, overflow: 'hidden' }}>
            <MireoPageLayout variant="primer" pages={PRIMER_PAGES} testID="primer" />
          </Box>
        </Example>
      </Section>
    </>
  );
}

/**
 * Takes no props and does not know its mode; that comes from the wrapper around it. Sizes, ink
 * variants and icons are read from the lists the library exports, so a new entry appears here by
 * itself, and each value doubles as its key and must be unique. The two instances are separate, so
 * a choice in the light section leaves the dark one alone.
 */
function Components() {
  return (
    <>
      <Box>
        {allTextSizes.map((size) => (
          <MireoText key={size} size={size}>
            {size}
          </MireoText>
        ))}
      </Box>
      <Row>
        {allInkVariants.map((variant) => (
          <MireoText key={variant} variant={variant}>
            {variant}
          </MireoText>
        ))}
      </Row>
      <Row>
        {allIconNames.map((icon) => (
          <MireoIcon key={icon} icon={icon} size="lg" />
        ))}
        <MireoSpinner size="sm" />
      </Row>
      <MireoButton icon="Lightning">Primary</MireoButton>
      <MireoButton variant="secondary" icon="Bike" inverseIcon>
        A label so long that it needs a second line
      </MireoButton>
      <Row>
        <MireoButton variant="tertiary" size="sm">
          Tertiary
        </MireoButton>
        <MireoButton size="sm" isDisabled>
          Disabled
        </MireoButton>
      </Row>
      <MireoSelectableButtonGroup buttons={CHOICES} initialSelectedButtonId="ride" deselectable />
      <MireoPagination activeDotIndex={1} dotsLength={4} />
    </>
  );
}
