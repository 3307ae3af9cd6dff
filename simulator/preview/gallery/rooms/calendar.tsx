/*
 * Renders a gallery page of date controls: period pickers with a bar graph, calendar pickers, a
 * date strip and a pager over a short list. Each section keeps its own state, so moving one leaves
 * the others where they are. The control gets the current value and reports a press, and the
 * handler sets the state from which the next render derives ticks, titles and limits. The
 * calendars' scores are worked out from the day number, so they need no service.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import {
  createRelativeTimeDay,
  createTimeWindow,
  type RelativeTimeMonth,
  timeWindowContainsNow,
  translateToDateTime,
} from '#platform/relative-time';
import { range, sleep } from '#platform/utilities';
import {
  type DayComponentProps,
  type DayPress,
  RivuzeCalendarPickerButtonWrapper,
  RivuzeDatePager,
  RivuzeDateStripController,
  RivuzeTimeWindowPicker,
  useCustomDayComponent,
} from '#ui/calendar';
import { getTimeAxisTicks, RivuzeTimeWindowBarGraph } from '#ui/charts';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Both sets live at module level, so the pickers get the same object on each render.
 */
const ALL_OPTIONS = new Set(['Day', 'Week', 'Month', 'Year'] as const);
const DAYS_ONLY = new Set(['Day'] as const);

export default function Calendar() {
  return (
    <>
      <Periods />
      <Calendars />
      <DateStrip />
      <History />
    </>
  );
}

function Periods() {
  const [period, setPeriod] = useState(() => createTimeWindow('D'));
  const [night, setNight] = useState(() => createTimeWindow('D'));
  // 1 January 2021 was a Friday, so the calendar week around it has days in both 2020 and 2021.
  const [week, setWeek] = useState(() => createTimeWindow('W', DateTime.local(2021, 1, 1)));
  // Follows the picked period on each render. With an empty list the graph is left out; otherwise
  // the bar values cycle through 90, 115, 140 and 165.
  const ticks = getTimeAxisTicks(period.granularity, period.startTime);

  return (
    <>
      <Section title="Period" note="Press the title. A month and a year have bars.">
        <RivuzeTimeWindowPicker
          timeWindow={period}
          onTimeWindowChanged={setPeriod}
          options={ALL_OPTIONS}
        />
        {ticks.length > 0 && (
          <Example fullWidth>
            <RivuzeTimeWindowBarGraph
              {...period}
              data={ticks.map((startTime, index) => ({ startTime, value: 90 + (index % 4) * 25 }))}
              barColor={subjectColors.activity}
            />
          </Example>
        )}
      </Section>
      <Section title="Other periods">
        <Example label="One option, and a name of the page's own">
          <RivuzeTimeWindowPicker
            timeWindow={night}
            onTimeWindowChanged={setNight}
            options={DAYS_ONLY}
            dateTextOverride={(shown) => (timeWindowContainsNow(shown) ? 'LAST NIGHT' : undefined)}
          />
        </Example>
        <Example label="The longest title">
          <RivuzeTimeWindowPicker timeWindow={week} onTimeWindowChanged={setWeek} />
        </Example>
      </Section>
    </>
  );
}

/**
 * Skips a day when its number plus the month's divides by four, so month 3 has no entry for days
 * 1, 5 and 9. Days after now are dropped too, and a month still to come gives an empty list.
 * Scores stay within 50 to 99: day 4 gives 50 + 68 % 50 = 68, and day 5 gives 85.
 */
async function loadScores(month: RelativeTimeMonth) {
  await sleep(400);
  const start = translateToDateTime(month);
  return range(1, start.endOf('month').day + 1)
    .filter((day) => (day + month.month) % 4 !== 0 && start.set({ day }) <= DateTime.now())
    .map((day) => ({ day, score: 50 + ((day * 17) % 50) }));
}

/**
 * A function and not a ready promise, so the rejection arises only when a picker asks for its
 * data.
 */
const failToLoad = () => Promise.reject(new Error('The service is down.'));
/**
 * A score of 75 already belongs to the second colour: 68 gets space100, while 75 and 85 get
 * space200.
 */
const colorOf = ({ score }: { day: number; score: number }) =>
  score < 75 ? rivuzeColorsV2.space100 : rivuzeColorsV2.space200;

/**
 * Uses the marking directly as the background colour, so it must be a colour string, which is what
 * colorOf returns.
 */
function NightDay({ day, marking, isDisabled, onPress }: DayComponentProps<string>) {
  return (
    <Pressable
      role="button"
      aria-label={translateToDateTime(day).toLocaleString(DateTime.DATE_HUGE)}
      disabled={isDisabled}
      onPress={() => onPress({ day })}
      style={[styles.night, { backgroundColor: marking }, isDisabled && styles.disabled]}
    >
      <RivuzeText>{day.day}</RivuzeText>
    </Pressable>
  );
}

function Calendars() {
  const [day, setDay] = useState(() => createRelativeTimeDay(DateTime.now().minus({ days: 3 })));
  // Shared by the three pickers, so a day picked in one is the selected day in the others and in
  // the section's note.
  function pick(press: DayPress) {
    setDay(press.day);
    return { closeCalendarPicker: true };
  }
  const [nightProps, getMarking] = useCustomDayComponent(NightDay, pick, colorOf);
  const plainProps = { selectedDay: day, onDayComponentPress: pick };

  return (
    <Section title="Calendar" note={translateToDateTime(day).toLocaleString(DateTime.DATE_HUGE)}>
      <Row>
        <RivuzeCalendarPickerButtonWrapper {...plainProps} loadDomainData={loadScores} />
        <RivuzeText>Dots</RivuzeText>
      </Row>
      <Row>
        <RivuzeCalendarPickerButtonWrapper
          {...nightProps}
          title="Your nights"
          selectedDay={day}
          loadDomainData={loadScores}
          getMarking={getMarking}
        />
        <RivuzeText>The page's own days</RivuzeText>
      </Row>
      <Row>
        <RivuzeCalendarPickerButtonWrapper {...plainProps} loadDomainData={failToLoad} />
        <RivuzeText>Markings that don't load</RivuzeText>
      </Row>
    </Section>
  );
}

function DateStrip() {
  // Zero is today. Left adds a day and the other direction takes one away; the right arrow is
  // disabled at zero, which keeps the strip from going past today.
  const [daysBack, setDaysBack] = useState(0);

  return (
    <Section title="Date strip">
      <RivuzeDateStripController
        date={DateTime.now().minus({ days: daysBack }).toISO()}
        timeGranularity="D"
        rightArrowDisabled={daysBack === 0}
        onPressArrow={(direction) => setDaysBack(daysBack + (direction === 'left' ? 1 : -1))}
      />
    </Section>
  );
}

const ENTRIES = ['Mar 4', 'Apr 1', 'May 6'];

function History() {
  // Starts in the middle, so both directions are open. At either end the handler is undefined,
  // which keeps the index between 0 and 2.
  const [index, setIndex] = useState(1);

  return (
    <Section title="Entries of a history">
      <Example fullWidth>
        <RivuzeDatePager
          date={ENTRIES[index]}
          previousLabel="Earlier entry"
          onPressPrevious={index > 0 ? () => setIndex(index - 1) : undefined}
          nextLabel="Later entry"
          onPressNext={index < ENTRIES.length - 1 ? () => setIndex(index + 1) : undefined}
        />
      </Example>
    </Section>
  );
}

const styles = StyleSheet.create({
  night: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '90%',
    height: rivuzeSpacing.xl,
    borderRadius: rivuzeSpacing.small,
  },
  disabled: { opacity: disabledOpacity },
});
