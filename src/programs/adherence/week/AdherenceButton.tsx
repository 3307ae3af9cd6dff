import { StyleSheet, View } from 'react-native';

import { RiDezAdherenceNo, RiDezAdherenceYes } from '#programs/pictures';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { StreakEntry } from './streaks';

export interface AdherenceButtonProps {
  streakData: StreakEntry;
  /** Whether the day was done. Undefined while nothing is known. */
  isAdhered: boolean | undefined;
  isToday: boolean;
  isAhead: boolean;
}

const SIZE = rivuzeSpacing.large;

/**
 * A day's mark. The marks of consecutive done days are connected. The day around it handles the
 * press.
 */
export function AdherenceButton({ streakData, isAdhered, isToday, isAhead }: AdherenceButtonProps) {
  const Mark = isAdhered ? RiDezAdherenceYes : RiDezAdherenceNo;

  return (
    <View style={styles.box}>
      {streakData.length > 1 && <View style={[styles.link, styles.toPrevious]} />}
      {streakData.goesOn && <View style={[styles.link, styles.toNext]} />}
      {isAdhered === undefined ? (
        <View style={[styles.open, isAhead && styles.ahead, isToday && styles.today]} />
      ) : (
        <View>
          <Mark width={SIZE} height={SIZE} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', alignItems: 'center' },
  link: {
    position: 'absolute',
    top: (SIZE - rivuzeSpacing.tiny) / 2,
    height: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  toPrevious: { left: 0, right: '50%' },
  toNext: { left: '50%', right: 0 },
  open: {
    width: SIZE,
    height: SIZE,
    borderWidth: 2,
    borderRadius: SIZE / 2,
    borderColor: rivuzeColorsV2.core600,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  ahead: { borderColor: rivuzeColorsV2.core300 },
  today: { borderColor: rivuzeColorsV2.brand600 },
});
