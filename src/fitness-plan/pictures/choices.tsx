import { Circle, Path, Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors, selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

const color = selectV2ColorFromKeyForMireoLite;

const USUAL = { line: color('coreDark', 'brand600'), mark: color('coreDark', 'brand500') };
const DISABLED = { line: colors.core500, mark: colors.core500 };

type Colors = typeof USUAL;

const drawCheckbox = ({ line }: Colors, isChecked: boolean) =>
  importSvg({
    width: 24,
    height: 24,
    draw: () => (
      <>
        <Rect
          x={3}
          y={3}
          width={18}
          height={18}
          rx={4}
          fill={isChecked ? line : colors.coreWhite}
          stroke={line}
          strokeWidth={2}
        />
        {isChecked && (
          <Path
            d="m7.5 12.5 3 3 6-6.5"
            fill="none"
            stroke={colors.coreWhite}
            strokeWidth={2.25}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
      </>
    ),
  });

const drawRadioButton = ({ line, mark }: Colors, isOn: boolean) =>
  importSvg({
    width: 24,
    height: 24,
    draw: () => (
      <>
        <Circle cx={12} cy={12} r={9} fill={colors.coreWhite} stroke={line} strokeWidth={2} />
        {isOn && <Circle cx={12} cy={12} r={5} fill={mark} />}
      </>
    ),
  });

export const EmptyCheckbox = drawCheckbox(USUAL, false);
export const FilledCheckbox = drawCheckbox(USUAL, true);
export const EmptyCheckboxDisabled = drawCheckbox(DISABLED, false);
export const FilledCheckboxDisabled = drawCheckbox(DISABLED, true);

export const OffRadioButton = drawRadioButton(USUAL, false);
export const OnRadioButton = drawRadioButton(USUAL, true);
export const OffRadioButtonDisabled = drawRadioButton(DISABLED, false);
export const OnRadioButtonDisabled = drawRadioButton(DISABLED, true);
