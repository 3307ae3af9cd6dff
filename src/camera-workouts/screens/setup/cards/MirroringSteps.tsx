import Airplay from 'lucide-react-native/icons/airplay';
import { Fragment } from 'react';

import { aiwLocalization } from '#camera-workouts/strings';
import { isAndroid } from '#native';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const ScreenMirroringIcon = wrapSvgWithColor(Airplay, rivuzeColorsV2.brand700);

/** The steps, with one in each line. */
const getInstructions = () =>
  aiwLocalization(
    isAndroid() ? 'INSTRUCTIONS_MIRRORING_STEPS_ANDROID' : 'INSTRUCTIONS_MIRRORING_STEPS_IOS',
  );

function Piece({ pieces, index }: { pieces: readonly string[]; index: number }) {
  const text = pieces[index];
  if (isAndroid()) {
    return <RivuzeText style={index === 1 ? rivuzeFontsV2.h5 : undefined}>{text}</RivuzeText>;
  }
  return (
    <Fragment>
      {text}
      {index < pieces.length - 1 && (
        <ScreenMirroringIcon width={rivuzeSpacing.base} height={rivuzeSpacing.base} />
      )}
    </Fragment>
  );
}

/** The steps for showing the phone's picture on a television. */
export const MirroringSteps = () => (
  <RivuzeNumberedList
    elements={getInstructions()
      .split('\n')
      .map((line, number) => {
        const pieces = line.split('\t');
        return (
          <RivuzeText key={number}>
            {pieces.map((_, index) => (
              <Piece key={index} pieces={pieces} index={index} />
            ))}
          </RivuzeText>
        );
      })}
  />
);
