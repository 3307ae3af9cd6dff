/*
 * Shows the current person's programs, single health sessions and saved cards, and changes them at
 * the simulated services. Running programs can be moved on a day or ended, and a picked program
 * can be started or added as completed. Two settings, how well it was kept and whether there was a
 * baseline, live in this component and take effect only when a completed program is added. A last
 * picker gives a browse page a trouble.
 */
import { useState } from 'react';

import {
  simulatedHealthSessions,
  simulatedProgramCatalog,
  simulatedPrograms,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Picker, Section, Switch } from '../controls';

const { contents, savedCardsOf, browsePageIds, pageTroubles, pageTroubleOf, setPageTrouble } =
  simulatedProgramCatalog;

/**
 * Stands for a page without trouble. It matches none of the catalog's troubles, so choosing it
 * passes undefined to setPageTrouble.
 */
const WELL = 'well';
/**
 * Limits each list when it is drawn; the number of running programs in the status is counted over
 * all of them.
 */
const SHOWN = 10;

type Program = ReturnType<typeof simulatedPrograms.programsOf>[number];

/**
 * Falls back to the id, so content that is missing from the catalog still gets a line.
 */
const titleOf = (id: string) => contents.find(({ contentId }) => contentId === id)?.title ?? id;

/** Describes a program: "Take the stairs, active", or with its days ": yes, no, ?, ?, ?, ?, ?". */
function describeProgram({ experimentId, status, adherence }: Program, hasDays: boolean): string {
  const program = `${titleOf(experimentId)}, ${status.toLowerCase()}`;
  // Adherence is a function, called only when the days are wanted.
  if (!hasDays) return program;

  const answers = { ADHERED: 'yes', NOT_ADHERED: 'no', NO_DATA: '?' };
  // Days are grouped in segments; flattening them gives one row of answers in segment order.
  // Outcomes ADHERED, NOT_ADHERED and NO_DATA become "yes, no, ?".
  const days = adherence().segments.flatMap((segment) => segment.days);
  return `${program}: ${days.map(({ outcome }) => answers[outcome.outcomeState]).join(', ')}`;
}

/** What the current person follows, has done and has saved. */
export function ProgramsSection() {
  const { contentIds, keepings } = simulatedPrograms;
  // The type comes from the list of keepings, so the initial value has to be one of them. A string
  // that isn't in the list later leaves the setting unchanged.
  const [kept, setKept] = useState<(typeof keepings)[number]>('most days');
  // Passed on inverted, as lacksBaseline.
  const [hasBaseline, setHasBaseline] = useState(true);
  const [hasDays, setHasDays] = useState(false);
  const personId = simulatedPhone.authentication.currentPersonId();
  // Must follow the useState calls, because React needs the same hooks on every render, with or
  // without a person.
  if (!personId) return null;

  const programs = simulatedPrograms.programsOf(personId);
  // Both buttons that act on running programs are disabled when this is empty.
  const running = programs.filter(({ status }) => status === 'ACTIVE');
  // The keys serve as headings as well as React keys, so they must stay distinct.
  const places = {
    Programs: programs.map((program) => describeProgram(program, hasDays)),
    'Done once': simulatedHealthSessions
      .healthSessionsOf(personId)
      .map((session) => `${titleOf(session.contentId)}, ${session.startTime.slice(0, 16)}`),
    Saved: savedCardsOf(personId).map((card) => titleOf(card.contentId)),
  };

  return (
    <Section title="Programs" status={`${running.length} running`}>
      {Object.entries(places).map(([place, lines]) => (
        <div key={place} role="group" aria-label={place}>
          <p>{place}:</p>
          <Lines lines={lines.slice(0, SHOWN)} whenEmpty="Nothing." />
        </div>
      ))}
      <Switch label="Show each day" isOn={hasDays} onChange={setHasDays} />
      <Actions>
        <Action
          label="Next program day"
          disabled={running.length === 0}
          onPress={() => simulatedPrograms.moveToNextDay(personId)}
        />
        <Action
          label="End all programs"
          disabled={running.length === 0}
          onPress={() => simulatedPrograms.end(personId)}
        />
      </Actions>
      <Choice
        label="Kept to it on"
        options={[...keepings]}
        value={kept}
        onChange={(chosen) => setKept(keepings.find((one) => one === chosen) ?? kept)}
      />
      <Switch label="Measured before it, too" isOn={hasBaseline} onChange={setHasBaseline} />
      <Picker label="Program" options={contentIds}>
        {(contentId) => (
          <Actions>
            <Action
              label="Start on another phone"
              onPress={() => simulatedPrograms.start(personId, contentId)}
            />
            <Action
              label="Add as completed"
              onPress={() =>
                simulatedPrograms.addCompleted(personId, contentId, {
                  kept,
                  lacksBaseline: !hasBaseline,
                })
              }
            />
          </Actions>
        )}
      </Picker>
      <Picker label="Page" options={browsePageIds}>
        {(pageId) => (
          <Choice
            label="It is"
            options={[WELL, ...pageTroubles]}
            value={pageTroubleOf(pageId) ?? WELL}
            onChange={(chosen) =>
              setPageTrouble(
                pageId,
                pageTroubles.find((trouble) => trouble === chosen),
              )
            }
          />
        )}
      </Picker>
    </Section>
  );
}
