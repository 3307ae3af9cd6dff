import { useState } from 'react';

import { RivuzeAnimatedCircleV4, type RivuzeAnimatedCircleV4Props } from '#ui/numbers';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { SideBySide } from '../parts/SideBySide';
import { Heading } from '../parts/texts';

interface AnimatedCirclesSectionProps {
  name: string;
  /** The circles, which are drawn two to a row. */
  circles: readonly RivuzeAnimatedCircleV4Props[];
}

export function AnimatedCirclesSection({ name, circles }: AnimatedCirclesSectionProps) {
  const [isEmptied, setIsEmptied] = useState(false);
  const shown = isEmptied ? circles.map((circle) => ({ ...circle, innerRingScore: 0 })) : circles;
  const rows = Array.from({ length: shown.length / 2 }, (_, row) =>
    shown.slice(2 * row, 2 * row + 2),
  );

  return (
    <>
      <Heading>Animated circles: {name}</Heading>
      <RivuzeSecondaryButton
        title="Toggle circle values"
        onPress={() => setIsEmptied(!isEmptied)}
      />
      {rows.map((pair, row) => (
        <SideBySide key={row}>
          {pair.map((circle, column) => (
            <RivuzeAnimatedCircleV4 key={column} {...circle}>
              <RivuzeText style={rivuzeFontsV2.h2}>{circle.innerRingScore}</RivuzeText>
            </RivuzeAnimatedCircleV4>
          ))}
        </SideBySide>
      ))}
    </>
  );
}
