import { useId } from 'react';
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';

function HeaderGradient() {
  // In a browser, all drawings share their ids, and a gradient of a hidden page has no color.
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

// A gradient for `common/views`. It's at the top of a page, behind its title.
export const VbcHeaderGradient = importSvg({ width: 360, height: 160, draw: HeaderGradient });
