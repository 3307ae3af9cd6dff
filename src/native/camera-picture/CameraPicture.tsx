import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, Polyline, Rect, Svg } from 'react-native-svg';

import { type CameraPicture as Picture, onCameraPicture } from '#native';

const CANVAS = { width: 180, height: 320 };
/**
 * The room is wider than any view. Views are filled from top to bottom, so that the whole person
 * shows.
 */
const ROOM = { x: -2 * CANVAS.width, width: 5 * CANVAS.width };
const HEAD_RADIUS = 16;

/** The lines of the body. Each has its thickness, and the indexes of its points. */
const LINES: [thickness: number, ...points: number[]][] = [
  [12, 0, 1],
  [20, 2, 5, 11, 8, 2],
  [12, 2, 3, 4],
  [12, 5, 6, 7],
  [18, 8, 9, 10],
  [18, 11, 12, 13],
];

// These colors don't depend on the theme, as a camera shows a room.
const [WALL, FLOOR, BODY] = ['#EDF2F2', '#D3DEDB', '#9C6CA6'];

/** Draws what the simulated phone's camera sees. It's black while the camera is off. */
export function CameraPicture() {
  const [picture, setPicture] = useState<Picture>({ points: [], light: 0 });
  useEffect(() => onCameraPicture(setPicture), []);

  const [head] = picture.points;
  const isThere = picture.points.some(({ confidence }) => confidence > 0);
  const at = (index: number) => {
    const { x = 0, y = 0 } = picture.points[index] ?? {};
    return `${x * CANVAS.width},${y * CANVAS.height}`;
  };

  return (
    <View style={[StyleSheet.absoluteFill, styles.dark]} pointerEvents="none">
      <Svg
        width="100%"
        height="100%"
        viewBox={`${ROOM.x} 0 ${ROOM.width} ${CANVAS.height}`}
        preserveAspectRatio="xMidYMid slice"
        opacity={picture.light}
      >
        <Rect {...ROOM} height={CANVAS.height} fill={WALL} />
        <Rect {...ROOM} y={275} height={45} fill={FLOOR} />
        {isThere && head && (
          <>
            <Circle
              cx={head.x * CANVAS.width}
              cy={head.y * CANVAS.height}
              r={HEAD_RADIUS}
              fill={BODY}
            />
            {LINES.map(([thickness, ...points]) => (
              <Polyline
                key={points.join()}
                points={points.map(at).join(' ')}
                fill={points[0] === points.at(-1) ? BODY : 'none'}
                stroke={BODY}
                strokeWidth={thickness}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            ))}
          </>
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ dark: { backgroundColor: 'black' } });
