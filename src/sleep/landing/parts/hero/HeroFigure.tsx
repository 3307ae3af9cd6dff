import { StyleSheet } from 'react-native';

import {
  type NumberLockupFormatProps,
  RivuzeHeroCardSecondaryContainer,
  RivuzeNumberLockup,
} from '#ui/numbers';

import { sleepLocalization, type SleepStringKey } from '../../../strings';
import {
  createBiometricLockupAccessibilityLabel,
  createSleepSummaryLockupProps,
} from '../../figures';

interface HeroFigureProps {
  title: SleepStringKey;
  format: NumberLockupFormatProps;
  /** What a screen reader says after the title. */
  spoken: string;
  onPress?: () => void;
  testID?: string;
}

export function HeroFigure({ title, format, spoken, onPress, testID }: HeroFigureProps) {
  const contentTitle = sleepLocalization.getString(title);
  return (
    <RivuzeHeroCardSecondaryContainer
      contentTitle={contentTitle}
      accessibilityLabel={`${contentTitle}, ${spoken}`}
      onPressContent={onPress}
    >
      <RivuzeNumberLockup {...format} size="large" testID={testID} textProperties={TRAILING} />
    </RivuzeHeroCardSecondaryContainer>
  );
}

interface HeroDurationProps extends Pick<HeroFigureProps, 'title' | 'onPress' | 'testID'> {
  milliseconds: number | null;
}

export function HeroDuration({ milliseconds, ...props }: HeroDurationProps) {
  const format = createSleepSummaryLockupProps(milliseconds, 'SleepDuration');
  const [pair] = format.valueUnitPairs;
  const spoken = createBiometricLockupAccessibilityLabel(milliseconds, 'SleepDuration', pair);
  return <HeroFigure {...props} format={format} spoken={spoken} />;
}

const styles = StyleSheet.create({ trailing: { textAlign: 'right' } });
const TRAILING = { style: styles.trailing };
