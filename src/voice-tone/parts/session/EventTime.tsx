/*
 * Shows a session's time as a number lockup and its day as a line of text. Both components take a
 * luxon DateTime and leave the formatting to helpers from data/records. They treat a missing time
 * differently: the lockup shows its empty form, while the day falls back to the current moment.
 */
import { DateTime } from 'luxon';
import type { StyleProp, TextStyle } from 'react-native';

import {
  createNumberLockupFormatPropsEmpty,
  RivuzeNumberLockup,
  type RivuzeNumberLockupProps,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { generateDateTimeSessionDisplayDate, getTimeValueUnitPair } from '../../data/records';

type LockupSize = RivuzeNumberLockupProps['size'];

function NullEventValue({ size }: { size: LockupSize }) {
  return <RivuzeNumberLockup size={size} {...createNumberLockupFormatPropsEmpty()} />;
}

interface EventTimeProps {
  eventTime?: DateTime;
  hideTime?: boolean;
  size?: LockupSize;
}

/** A time as a text, such as "9:30 AM". */
export function EventTime({ eventTime, hideTime = false, size }: EventTimeProps) {
  // A hidden time looks the same as a missing one. The fallback size differs on purpose from the
  // one below: the empty form defaults to 'medium', a real time to 'large'.
  if (!eventTime || hideTime) return <NullEventValue size={size ?? 'medium'} />;

  const { time, timeSuffix } = getTimeValueUnitPair(eventTime);
  return (
    <RivuzeNumberLockup
      size={size ?? 'large'}
      valueUnitPairs={[{ value: time, unit: timeSuffix }]}
      testID="header-title"
    />
  );
}

interface EventTimeDisplayDateProps {
  /** The time. By default, it's now. */
  eventTime?: DateTime;
  style?: StyleProp<TextStyle>;
}

/** A day as a text, such as "Today, Jun 13". */
export function EventTimeDisplayDate({
  eventTime = DateTime.now(),
  style,
}: EventTimeDisplayDateProps) {
  return (
    <RivuzeText style={[rivuzeFontsV2.capsBase, style]}>
      {generateDateTimeSessionDisplayDate(eventTime)}
    </RivuzeText>
  );
}
