import { useState } from 'react';

import { dadeCohortsClient } from '#fitness-plan/metrics';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';

import { AnswerButtons } from './AnswerButtons';
import { GOALS } from './goals';

const optionsOf = <Value extends string>(values: readonly Value[]) =>
  values.map((value) => ({ name: value, value }));

/** Shows the results to expect from a plan, by the results of similar people. */
export default function PFPDadeClientDebug() {
  const [goal, setGoal] = useState<(typeof GOALS)[number]>(GOALS[0]);
  const [gender, setGender] = useState<'female' | 'male'>('female');
  const [age, setAge] = useState('35');
  const [figure, setFigure] = useState('30');
  const goals = optionsOf(GOALS);
  const genders = optionsOf(['female', 'male']);

  return (
    <RivuzeDeveloperPage title="Fitness plan: cohorts">
      <RivuzeRadioPicker
        accessibilityLabel="Goal"
        options={goals}
        selectedOption={goals.find(({ value }) => value === goal)}
        onSelectionChange={({ value }) => setGoal(value)}
      />
      <RivuzeRadioPicker
        accessibilityLabel="Gender"
        options={genders}
        selectedOption={genders.find(({ value }) => value === gender)}
        onSelectionChange={({ value }) => setGender(value)}
      />
      <RivuzeDeveloperTextField label="Age" value={age} onChangeText={setAge} />
      <RivuzeDeveloperTextField label="The goal's figure" value={figure} onChangeText={setFigure} />
      <AnswerButtons
        questions={{
          'People like them': () =>
            dadeCohortsClient.getDadeCohortForCustomer(goal, Number(figure), Number(age), gender),
          'What is normal': () =>
            dadeCohortsClient.getNormalDadeCohortForCustomer(goal, Number(age), gender),
          Everybody: dadeCohortsClient.getGenericCohort,
        }}
      />
    </RivuzeDeveloperPage>
  );
}
