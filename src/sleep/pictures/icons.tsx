/*
 * Gives sleep's icons their colors. Most are Lucide icons that are wrapped once, when the module
 * loads, so a color is part of the icon and a screen doesn't pass it. The color goes by use: one
 * for sleep itself, one for the bedroom, one for media and one for votes. The thermometer is drawn
 * here by hand and has to repeat the bedroom's color in its own paths.
 */
import Bed from 'lucide-react-native/icons/bed';
import Droplet from 'lucide-react-native/icons/droplet';
import Eye from 'lucide-react-native/icons/eye';
import EyeClosed from 'lucide-react-native/icons/eye-closed';
import Moon from 'lucide-react-native/icons/moon';
import Sun from 'lucide-react-native/icons/sun';
import Target from 'lucide-react-native/icons/target';
import ThumbsDown from 'lucide-react-native/icons/thumbs-down';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import Timer from 'lucide-react-native/icons/timer';
import Video from 'lucide-react-native/icons/video';
import Volume2 from 'lucide-react-native/icons/volume-2';
import { G, Path } from 'react-native-svg';

import { importSvg, wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

// For the home feed's tiles.
export const IconSleepSpace450 = wrapSvgWithColor(Moon, colors.space450);
/**
 * These three and the moon above share one color, written out on each line: a new color for the
 * group has to go into all four.
 */
export const IconAsleep = wrapSvgWithColor(Bed, colors.space450);
export const IconFallAsleep = wrapSvgWithColor(EyeClosed, colors.space450);
export const IconAwake = wrapSvgWithColor(Eye, colors.space450);

// Readings of the bedroom.
export const IconBrightness = wrapSvgWithColor(Sun, colors.brand700);
/**
 * The same `brand700` is the fill inside IconTemperature, which isn't wrapped. The three bedroom
 * icons match only as long as all three places agree.
 */
export const IconHumidity = wrapSvgWithColor(Droplet, colors.brand700);
/** Lucide's thermometer has a bulb that is too small to see at this size. */
export const IconTemperature = importSvg({
  width: 24,
  height: 24,
  // `evenodd` turns the second outline of the first path into a hole, which leaves a wall 2 wide:
  // the tube is 8 wide outside and 4 inside, the bulb has the radii 7 and 5. The filling has the
  // radius 4, so a gap of 1 stays around it. All three bulbs are centered on 12, 16; if one radius
  // changes, the height where its arc meets the tube has to change too.
  draw: () => (
    <G fill={colors.brand700} fillRule="evenodd">
      <Path d="M8 5a4 4 0 0 1 8 0v5.26a7 7 0 1 1-8 0zm2 0a2 2 0 0 1 4 0v6.42a5 5 0 1 1-4 0z" />
      <Path d="M11 9h2v3.13a4 4 0 1 1-2 0z" opacity={0.75} />
    </G>
  ),
});

// For sounds, stories and videos.
export const IconSinglesVolume = wrapSvgWithColor(Volume2, colors.space400);
/**
 * Media icons are a shade of their own, `space400`, beside the `space450` of the feed's tiles.
 */
export const IconSinglesVideo = wrapSvgWithColor(Video, colors.space400);
export const IconSinglesTimer = wrapSvgWithColor(Timer, colors.space400);
export const IconSinglesGoal = wrapSvgWithColor(Target, colors.space400);
/**
 * The two votes pass a size of their own. The other wrapped icons leave it to the wrapper.
 */
export const IconVoteUp = wrapSvgWithColor(ThumbsUp, colors.brand600, { size: 50 });
export const IconVoteDown = wrapSvgWithColor(ThumbsDown, colors.brand600, { size: 50 });
