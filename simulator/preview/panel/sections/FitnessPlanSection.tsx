import { DateTime } from 'luxon';

import { simulatedQuestionnaires, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Lines, Section, Slider } from '../controls';

const { cancel, moveBack, plansOf, start, statusOf } = simulatedRecommendations;

type Plan = ReturnType<typeof plansOf>[number];

const MOST_DAYS = 90;

const describePlan = (plan: Plan) =>
  `${plan.goal}, ${statusOf(plan).toLowerCase()}, since ${plan.startDate}`;

const daysSince = ({ startDate }: Plan) =>
  Math.floor(DateTime.now().diff(DateTime.fromISO(startDate), 'days').days);

/** The current person's fitness plans, as the services have them. */
export function FitnessPlanSection() {
  const personId = simulatedPhone.authentication.currentPersonId();
  if (!personId) return null;

  const plans = plansOf(personId);
  const active = plans.find((plan) => statusOf(plan) === 'ACTIVE');
  const answers = simulatedQuestionnaires.answersOf(personId);
  const places = {
    Plans: plans.map(describePlan),
    'Counted workouts': (plans[0]?.counted ?? []).map(
      ({ day, content }) => `${day}: ${content.contentId}`,
    ),
    Answers: answers ? [JSON.stringify(answers)] : [],
  };

  return (
    <Section title="Fitness plan" status={active ? 'active' : 'none'}>
      {Object.entries(places).map(([place, lines]) => (
        <div key={place} role="group" aria-label={place}>
          <p>{place}:</p>
          <Lines lines={lines} whenEmpty="None." />
        </div>
      ))}
      {active && (
        <Slider
          label="Days since it began"
          least={-1}
          most={MOST_DAYS}
          value={daysSince(active)}
          onChange={(days) => moveBack(personId, days - daysSince(active))}
        />
      )}
      <Actions>
        <Action
          label="Start on another phone"
          disabled={Boolean(active)}
          onPress={() => start(personId)}
        />
        <Action label="End on another phone" disabled={!active} onPress={() => cancel(personId)} />
      </Actions>
    </Section>
  );
}
