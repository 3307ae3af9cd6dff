import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { RivuzePrimaryButton, RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { momentNow } from '../../base/dates';
import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';
import { getScanIntervalDays } from '../../views/scores';

const { getString } = braskLocalization;

function countDaysUntilDue({ dayString }: SessionDataResult): number {
  const due = DateTime.fromISO(dayString).plus({ days: getScanIntervalDays() });
  return Math.round(due.diff(momentNow().startOf('day'), 'days').days);
}

interface TakeMovementWidgetProps {
  newest: SessionDataResult;
  onTakeMovementPress: () => void;
}

/** Leads to the next assessment. It stands out once enough time has passed. */
export function TakeMovementWidget({ newest, onTakeMovementPress }: TakeMovementWidgetProps) {
  const days = countDaysUntilDue(newest);
  const Button = days > 0 ? RivuzeSecondaryButton : RivuzePrimaryButton;

  return (
    <View style={styles.section}>
      <View style={styles.texts}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {getString('take_movement_title')}
        </RivuzeText>
        <RivuzeText style={styles.text}>
          {days > 0
            ? getString('take_movement_due_in', { count: days })
            : getString('take_movement_due')}
        </RivuzeText>
      </View>
      <Button
        size="small"
        title={getString('take_movement_button')}
        testID="brask-take-movement"
        onPress={onTakeMovementPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
    borderTopWidth: 1,
    borderColor: rivuzeColorsV2.core400,
  },
  texts: { flex: 1, gap: rivuzeSpacing.micro },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
