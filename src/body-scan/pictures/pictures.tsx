import { useId } from 'react';
import { Circle, Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';

/** Not drawn yet: a disc of the right size. */
function undrawn(width: number, height = width) {
  const draw = () => (
    <Circle
      cx={width / 2}
      cy={height / 2}
      r={Math.min(width, height) / 2}
      fill={pictureTones.body.light}
    />
  );
  return importSvg({ width, height, draw });
}

function HeaderGradient() {
  // In a browser all drawings share their ids, and one that a hidden page defines colours nothing.
  const id = `vbc-header-${useId().replace(/\W/g, '')}`;

  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="0%" y2="100%">
          <Stop offset="0%" stopColor={pictureTones.body.disc} />
          <Stop offset="100%" stopColor={pictureTones.body.disc} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={360} height={160} fill={`url(#${id})`} />
    </>
  );
}

// Of `common/views`: it lies across the top of a page, behind its title.
export const VbcHeaderGradient = importSvg({ width: 360, height: 160, draw: HeaderGradient });

// Of `feed`.
export const FirstScanCongratulationsPlant = undrawn(120, 160);
export const FtueCardFemale = undrawn(360, 190);
export const FtueCardMale = undrawn(360, 190);
export const GettingStartedAccuracy = undrawn(320, 180);
export const GettingStartedPrivacy = undrawn(320, 180);
export const GettingStartedImportance = undrawn(320, 180);
export const GettingStartedBmi = undrawn(320, 180);
export const FeedAccuracy = undrawn(320, 180);
export const VBCBodyUpdatesNewRanges = undrawn(320);
export const VBCBodyUpdatesWHR = undrawn(320);
export const VBCBodyUpdatesBMI = undrawn(320);
export const ScanReminderFemale = undrawn(120, 160);
export const ScanReminderMale = undrawn(120, 160);
export const ScanReminderDayOfFemale = undrawn(240, 160);
export const ScanReminderDayOfMale = undrawn(240, 160);
