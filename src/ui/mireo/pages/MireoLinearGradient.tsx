/*
 * Draws a rectangle filled with a linear gradient, as an SVG that is hidden from screen readers.
 */
import { useId } from 'react';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

/**
 * The percentage is the place along the gradient, so 50 becomes an offset of 0.5. The opacity goes
 * from 0 to 1.
 */
export type GradientStop = readonly [color: string, percent: number, opacity: number];

interface MireoLinearGradientProps {
  direction: 'vertical' | 'horizontal';
  width: number;
  height: number;
  config: readonly GradientStop[];
}

export function MireoLinearGradient({
  direction,
  width,
  height,
  config,
}: MireoLinearGradientProps) {
  // The fill refers to the gradient by ID, so several gradients on one screen need different ones.
  const id = useId();
  const end = direction === 'vertical' ? { x2: 0, y2: 1 } : { x2: 1, y2: 0 };

  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} {...end}>
          {config.map(([color, percent, opacity], index) => (
            <Stop key={index} offset={percent / 100} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
    </Svg>
  );
}
