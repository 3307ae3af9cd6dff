/*
 * Creates the mood emojis from one template, which differs by mouth path, disc color and face
 * color. One set has strong colors and another, for the feed, has lighter discs. All share a 24 by
 * 24 grid, so they can replace one another without a change in layout.
 */
import { Circle, Path } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Coordinates are absolute on the 24 by 24 grid and fit the eyes at y = 10.5. The angry path
 * reuses the sad mouth and adds two eyebrows as further strokes.
 */
const MOUTHS = {
  happy: 'M7 13.5q5 6.5 10 0z',
  calm: 'M8 14.5q4 3 8 0',
  neutral: 'M8 15.5h8',
  sad: 'M8 16.5q4-3.5 8 0',
  angry: 'M8 16.5q4-3.5 8 0M6.3 6.3l3.4 1.4M17.7 6.3l-3.4 1.4',
};

/** Creates an emoji for a mood: a disc with two dots and a line. */
function createEmoji(mood: keyof typeof MOUTHS, disc: string, face: string) {
  return importSvg({
    width: 24,
    height: 24,
    // Only the happy mouth is a closed shape meant to be filled. SVG also fills open paths, as if
    // their ends were joined, so the other curves need 'none' to stay lines.
    draw: () => (
      <>
        <Circle cx={12} cy={12} r={12} fill={disc} />
        <Circle cx={8.5} cy={10.5} r={1.3} fill={face} />
        <Circle cx={15.5} cy={10.5} r={1.3} fill={face} />
        <Path
          d={MOUTHS[mood]}
          fill={mood === 'happy' ? face : 'none'}
          stroke={face}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ),
  });
}

/**
 * The second argument colors the disc, the third the eyes and the mouth.
 */
export const VbmHappyEmoji = createEmoji('happy', colors.desert400, colors.coreDark);
export const VbmCalmEmoji = createEmoji('calm', colors.brand500, colors.coreDark);
export const VbmNeutralEmoji = createEmoji('neutral', colors.core600, colors.coreWhite);
export const VbmSadEmoji = createEmoji('sad', colors.space450, colors.coreWhite);
export const VbmAngryEmoji = createEmoji('angry', colors.tropical400, colors.coreWhite);

// The emojis of the feed's cards. They are light, so that the words beside them stand out.
export const VbmFeedHappyEmoji = createEmoji('happy', colors.desert200, colors.desert800);
/**
 * The feed set has no neutral emoji; code that maps moods to this set has to handle that case
 * itself.
 */
export const VbmFeedCalmEmoji = createEmoji('calm', colors.brand100, colors.brand700);
export const VbmFeedSadEmoji = createEmoji('sad', colors.space100, colors.space400);
export const VbmFeedAngryEmoji = createEmoji('angry', colors.tropical100, colors.tropical400);
