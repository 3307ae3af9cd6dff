/*
 * Lays out an event log under a title, a description and its buttons. The hook useEventLog
 * supplies the rows, a failure text and the actions, and this component decides what to show for
 * each state. A caller can narrow the log to one subject.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { FlashListRow, RivuzeChildPageContainer } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { Column } from '../parts/DeveloperPage';
import { SideBySide } from '../parts/SideBySide';
import { Note, Printout } from '../parts/texts';
import { ColumnHeadings, EventLogLine } from './EventLogLines';
import { useEventLog } from './useEventLog';

interface EventLogPageProps {
  title: string;
  description: string;
  /**
   * Shows only events that mention this subject. The page then can't clear the log, as it only
   * shows a part.
   */
  subject?: RegExp;
  /**
   * Passed to the page's header unchanged.
   */
  headerRight?: ReactNode;
}

export function EventLogPage({ title, description, subject, headerRight }: EventLogPageProps) {
  // Undefined rows mean that nothing has been read yet, while an empty array means a log without
  // matching events.
  const { rows, failure, refresh, clear } = useEventLog(subject);
  // With a subject, the spread gets false and adds nothing, so Refresh stands alone. Otherwise the
  // order is Refresh, then Clear.
  const buttons = Object.entries({ Refresh: refresh, ...(!subject && { Clear: clear }) });

  // A failure shows its text and suppresses the note. Without one, the note appears for undefined
  // rows and for empty ones, with different words. The item types let FlashList reuse date cells
  // for dates and event cells for events, as their layouts differ. Holding the scroll position
  // when rows change is turned off.
  return (
    <RivuzeChildPageContainer
      title={title}
      headerLeft={<RivuzeHeaderBackButton onPress={back} />}
      headerRight={headerRight}
    >
      <View style={styles.top}>
        <Note>{description}</Note>
        <SideBySide>
          {buttons.map(([text, onPress]) => (
            <RivuzeSecondaryButton key={text} title={text} size="small" onPress={onPress} />
          ))}
        </SideBySide>
        {failure !== undefined && <Printout>{failure}</Printout>}
      </View>
      <ColumnHeadings />
      {failure === undefined && !rows?.length && (
        <Column>
          <Note>
            {rows ? 'No events yet. A sync of the band records some.' : 'Reading the log…'}
          </Note>
        </Column>
      )}
      <FlashList
        data={rows}
        CellRendererComponent={FlashListRow}
        getItemType={(row) => ('date' in row ? 'date' : 'event')}
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item }) => <EventLogLine row={item} />}
      />
    </RivuzeChildPageContainer>
  );
}

const styles = StyleSheet.create({ top: { gap: 10, padding: 10 } });
