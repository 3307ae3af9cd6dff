/*
 * Draws the two empty-state pictures for conversations: overlapping speech bubbles and a phone.
 * Both place the same row of voice bars on top, and both take their colors from the tones that
 * createPicture passes in. Shapes written later cover earlier ones, so the bars come last.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/**
 * Each height is also the React key of its bar, so no value may appear twice.
 */
const VOICE = [14, 30, 20, 36, 18];

/**
 * Centers every bar on the middle line. With left 84 and middle 68, the fourth bar (height 36)
 * gets x = 117 and y = 50, and so spans 50 to 86.
 */
function drawVoice(left: number, middle: number, color: string) {
  return VOICE.map((height, place) => (
    <Rect
      key={height}
      x={left + place * 11}
      y={middle - height / 2}
      width={6}
      height={height}
      rx={3}
      fill={color}
    />
  ));
}

/** Two people, of whom one is heard. */
export const VbmConversationEmpty = createPicture('band', ({ light, main, dark, accent }) => (
  <>
    <Path
      d="M118 84h68q10 0 10 10v34q0 10-10 10h-4v14l-16-14h-48q-10 0-10-10V94q0-10 10-10z"
      fill={light}
    />
    {[138, 152, 166].map((x) => (
      <Circle key={x} cx={x} cy={112} r={4} fill={accent} />
    ))}
    <Path
      d="M56 34h88q10 0 10 10v48q0 10-10 10H84l-18 16v-16H56q-10 0-10-10V44q0-10 10-10z"
      fill={main}
    />
    <Path d="M56 34h14v68h-4v16-16H56q-10 0-10-10V44q0-10 10-10z" fill={dark} />
    {drawVoice(84, 68, accent)}
  </>
));

/** A phone that can listen. */
export const VbmConversationEmptyNoAccessory = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={84} y={26} width={72} height={125} rx={12} fill={dark} />
      <Rect x={90} y={32} width={60} height={113} rx={7} fill={main} />
      <Path d="M97 32h22v113H97a7 7 0 0 1-7-7V39a7 7 0 0 1 7-7z" fill={light} />
      {drawVoice(95, 86, accent)}
    </>
  ),
  { shadow: 90 },
);
