/*
 * Shows one diagnostic event in full: first its type, time, result and duration, then its
 * measurements, then its messages. The event arrives whole as a page parameter, so the page asks
 * the phone for nothing.
 */
import { usePageParams } from '#core/navigation';

import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText, Note, Printout } from '../parts/texts';
import { printDate, printDuration, printTime } from './eventRows';
import { SectionWithTitle } from './SectionWithTitle';

export default function NDPEventDetailPage() {
  const { event } = usePageParams<'NDPEventDetailPage'>();
  // The names are keys of one object and therefore unique, which lets them serve as React keys
  // below.
  const measurements = Object.entries(event.metadata);

  return (
    <DeveloperPage title="Event">
      <SectionWithTitle title={event.eventType}>
        <InfoText name="Time" value={`${printDate(event)} ${printTime(event)}`} />
        <InfoText name="Result" value={event.result} />
        <InfoText name="Duration" value={printDuration(event)} />
      </SectionWithTitle>
      <SectionWithTitle title="Measurements">
        {measurements.length === 0 && <Note>None</Note>}
        {measurements.map(([name, value]) => (
          <InfoText key={name} name={name} value={value} />
        ))}
      </SectionWithTitle>
      <Printout>{event.messages.join('\n\n') || 'No messages.'}</Printout>
    </DeveloperPage>
  );
}
