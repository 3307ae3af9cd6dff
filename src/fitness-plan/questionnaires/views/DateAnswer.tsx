import { DateTime } from 'luxon';
import { useState } from 'react';

import { isAndroid } from '#native';
import { NativeDateTimePicker } from '#native/date-time';
import { RivuzeDefaultButton } from '#ui/second-generation';

interface DateAnswerProps {
  question: string;
  /** The chosen date as "yyyy-MM-dd". */
  date: string;
  onPick: (date: string) => void;
}

/**
 * Lets people pick a date: with wheels on iOS, and on Android with a button that opens the system's
 * dialog.
 */
export function DateAnswer({ question, date, onPick }: DateAnswerProps) {
  const [isAsking, setIsAsking] = useState(!isAndroid());
  const shown = DateTime.fromISO(date).toLocaleString(DateTime.DATE_FULL);
  const endDialog = () => setIsAsking(!isAndroid());

  return (
    <>
      {isAndroid() && (
        <RivuzeDefaultButton
          title={shown}
          accessibilityLabel={`${question} ${shown}`}
          onPress={() => setIsAsking(true)}
        />
      )}
      {isAsking && (
        <NativeDateTimePicker
          mode="date"
          value={date}
          accessibilityLabel={question}
          onPick={(picked) => {
            endDialog();
            onPick(picked);
          }}
          onDismiss={endDialog}
        />
      )}
    </>
  );
}
