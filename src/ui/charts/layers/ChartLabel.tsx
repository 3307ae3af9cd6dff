import { Text } from 'react-native-svg';

import { preStyleSheetFontStyles, rivuzeColorsV2 } from '#ui/tokens';

export interface ChartLabelStyle {
  color?: string;
  fontFamily?: string;
  fontSize?: number;
  lineHeight?: number;
}

interface ChartLabelProps {
  /** The position in points of the frame. */
  x: number;
  y: number;
  /** The text, which may have several lines. */
  text: string;
  /** The part of the text that is at the point. */
  anchor?: 'start' | 'middle' | 'end';
  verticalAnchor?: keyof typeof SHARE_ABOVE;
  style?: ChartLabelStyle | undefined;
}

const SHARE_ABOVE = { top: 0, middle: 0.5, bottom: 1 };

/**
 * The distance from the middle of a digit to its baseline, in relation to the font size. It's
 * needed because phones center text differently.
 */
const BASELINE_DROP = 0.35;

export const graphLabelStyle = {
  ...preStyleSheetFontStyles.graphLabel,
  color: rivuzeColorsV2.core800,
};

export function ChartLabel(props: ChartLabelProps) {
  const { x, y, text, anchor = 'middle', verticalAnchor = 'middle' } = props;
  const { color, fontFamily, fontSize, lineHeight } = { ...graphLabelStyle, ...props.style };
  const lines = text.split('\n');
  const top = y - SHARE_ABOVE[verticalAnchor] * lines.length * lineHeight;

  return lines.map(
    (line, index) =>
      line !== '' && (
        <Text
          key={index}
          x={x}
          y={top + (index + 0.5) * lineHeight + BASELINE_DROP * fontSize}
          textAnchor={anchor}
          fill={color}
          fontFamily={fontFamily}
          // On iOS, the drawing library takes a face's family and then chooses by weight.
          fontWeight={fontFamily.endsWith('-SemiBold') ? '600' : undefined}
          fontSize={fontSize}
        >
          {line}
        </Text>
      ),
  );
}
