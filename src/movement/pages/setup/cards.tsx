/*
 * Turns plain definitions into the card components of the tutorial. createTutorialCard keeps the
 * string keys, the picture and the optional help, and the component it returns resolves them on
 * render and hands them to TutorialCard. Button texts and callbacks arrive as props, so a card
 * doesn't know its place in the sequence. tutorialCardsInOrder gives back component types, not
 * elements, and whoever renders one supplies these props.
 */
import { type ReactNode, useEffect } from 'react';

import type { Picture } from '#ui/icons';
import { RivuzeBulletPointList } from '#ui/lists';
import { helpTextStyles } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization, type BraskStringKey } from '../../strings';
import { StretchPicture } from '../../views/explanations';
import {
  pickPerson,
  setupCamera,
  setupHair,
  setupLevel,
  setupProp,
  setupSpace,
  setupVolume,
} from './pictures';
import { TutorialCard, type TutorialCardProps } from './TutorialCard';

const { getString } = braskLocalization;

/**
 * The part of a card's props that its definition can't know, such as what the next button says and
 * does.
 */
type Steps = Omit<TutorialCardProps, 'title' | 'subtitle' | 'image' | 'help' | 'children'>;

interface CardDefinition {
  /** The event that is logged when the card is shown. */
  event?: string;
  title: BraskStringKey;
  subtitle: BraskStringKey;
  /**
   * Either one picture for everybody, like setupVolume, or a pair to choose from, like setupHair.
   */
  image: Picture | { female: Picture; male: Picture };
  help?: { linkText: BraskStringKey; title: BraskStringKey; content: ReactNode };
}

/**
 * Call this at module level only. Each call makes a new component type, so a call during render
 * would make React remount the card and log its event again.
 */
const createTutorialCard = ({ event, title, subtitle, image, help }: CardDefinition) =>
  function Card(steps: Steps) {
    // The empty dependencies give one event per mount, however often the card renders again. The
    // event is fixed by the definition, so it can't go stale.
    useEffect(() => {
      if (event) braskAnalyticsEventLogger.logAnalyticsEvent(event);
    }, []);

    // Only a pair has the key "female", which is how the two kinds of image are told apart. The
    // choice is made on render, so it follows the person's gender at that time. Without help, both
    // the link and its content are undefined, and TutorialCard shows no link.
    return (
      <TutorialCard
        {...steps}
        title={getString(title)}
        subtitle={getString(subtitle)}
        image={'female' in image ? pickPerson(image) : image}
        help={help && { linkText: getString(help.linkText), title: getString(help.title) }}
      >
        {help?.content}
      </TutorialCard>
    );
  };

const HelpHeader = ({ text }: { text: BraskStringKey }) => (
  <RivuzeText role="heading" aria-level={3} style={helpTextStyles.subheader}>
    {getString(text)}
  </RivuzeText>
);

/** A list with a point for each line of the text. */
const HelpPoints = ({ text }: { text: BraskStringKey }) => (
  <RivuzeBulletPointList size="base" texts={getString(text).split('\n')} />
);

const InstructionsOpening = createTutorialCard({
  title: 'instructions_opening_title',
  subtitle: 'instructions_opening_subtitle',
  image: StretchPicture,
});

/**
 * Differs from InstructionsOpening in its texts only. One of the two takes the first place, so the
 * cards after it keep their positions.
 */
const InstructionsFirstOpening = createTutorialCard({
  title: 'instructions_opening_first_title',
  subtitle: 'instructions_opening_first_subtitle',
  image: StretchPicture,
});

/**
 * Stays in the list even for people who have allowed the camera; passing over it is left to the
 * user of the list.
 */
const InstructionsCamera = createTutorialCard({
  title: 'instructions_camera_title',
  subtitle: 'instructions_camera_subtitle',
  image: setupCamera,
});

const InstructionsHair = createTutorialCard({
  event: 'brask_hair_tutorial_card',
  title: 'instructions_hair_title',
  subtitle: 'instructions_hair_subtitle',
  image: setupHair,
});

/**
 * The text for "do" has two line breaks, so HelpPoints makes three points of it.
 */
const InstructionsLighting = createTutorialCard({
  event: 'brask_lightning_tutorial_card',
  title: 'instructions_lighting_title',
  subtitle: 'instructions_lighting_subtitle',
  image: setupSpace,
  help: {
    linkText: 'instructions_lighting_help_link',
    title: 'instructions_lighting_help_title',
    content: (
      <>
        <HelpHeader text="help_do" />
        <HelpPoints text="instructions_lighting_help_do" />
        <HelpHeader text="help_dont" />
        <HelpPoints text="instructions_lighting_help_dont" />
      </>
    ),
  },
});

const InstructionsAudio = createTutorialCard({
  event: 'brask_audio_tutorial_card',
  title: 'instructions_audio_title',
  subtitle: 'instructions_audio_subtitle',
  image: setupVolume,
});

const InstructionsPlacement = createTutorialCard({
  event: 'brask_placement_tutorial_card',
  title: 'instructions_placement_title',
  subtitle: 'instructions_placement_subtitle',
  image: setupProp,
  help: {
    linkText: 'instructions_placement_help_link',
    title: 'instructions_placement_help_title',
    content: (
      <>
        <RivuzeText style={helpTextStyles.subtitle}>
          {getString('instructions_placement_help_subtitle')}
        </RivuzeText>
        <HelpPoints text="instructions_placement_help_do" />
      </>
    ),
  },
});

const InstructionsDone = createTutorialCard({
  event: 'brask_done_tutorial_card',
  title: 'instructions_done_title',
  subtitle: 'instructions_done_subtitle',
  image: setupLevel,
});

/** The cards in order. People who have allowed the camera before skip the second one. */
export const tutorialCardsInOrder = (firstTimeUser: boolean) =>
  [
    firstTimeUser ? InstructionsFirstOpening : InstructionsOpening,
    InstructionsCamera,
    InstructionsHair,
    InstructionsLighting,
    InstructionsAudio,
    InstructionsPlacement,
    InstructionsDone,
  ] as const;
