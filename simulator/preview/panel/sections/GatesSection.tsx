import { simulatedPhone } from '#simulator/phone';

import { Choice, Entry, Picker, Section, Switch } from '../controls';

const NONE = 'None';
const TREATMENTS = ['C', 'T1', 'T2', 'T3', 'T4', 'T5'];

const PROGRAMS = [
  ['Alpha', 'Alpha programme'],
  ['InternalBeta', 'Internal beta programme'],
  ['QA', 'QA programme'],
] as const;

function toggle<Name>(names: Name[], name: Name, isOn: boolean): Name[] {
  return isOn ? [...new Set([...names, name])] : names.filter((other) => other !== name);
}

export function GatesSection() {
  const { gates, experiments } = simulatedPhone;
  const { treatments, programs, pools, accessTypes } = gates.assignments();

  return (
    <Section title="Gates">
      {PROGRAMS.map(([program, label]) => (
        <Switch
          key={program}
          label={label}
          isOn={programs.includes(program)}
          onChange={(isOn) => gates.grant({ programs: toggle(programs, program, isOn) })}
        />
      ))}
      <Switch
        label="Access to Nordix"
        isOn={accessTypes.includes('Nordix')}
        onChange={(isOn) => gates.grant({ accessTypes: toggle(accessTypes, 'Nordix', isOn) })}
      />
      {pools.map((pool) => (
        <Switch
          key={pool}
          label={`Pool ${pool}`}
          isOn
          onChange={() => gates.grant({ pools: toggle(pools, pool, false) })}
        />
      ))}
      <Entry
        label="Pool"
        actionLabel="Join"
        onSubmit={(pool) => gates.grant({ pools: toggle(pools, pool, true) })}
      />

      <Picker label="Feature" options={Object.keys(treatments)}>
        {(feature) => (
          <Choice
            label="Its treatment"
            options={[...TREATMENTS, NONE]}
            value={treatments[feature] ?? NONE}
            onChange={(next) => gates.setTreatment(feature, next === NONE ? null : next)}
          />
        )}
      </Picker>
      <Picker label="Experiment" options={experiments.ids()}>
        {(id) => (
          <Choice
            label="Its arm"
            options={TREATMENTS}
            value={experiments.treatmentOf(id)}
            onChange={(next) => experiments.setTreatment(id, next)}
          />
        )}
      </Picker>
      <Entry
        label="Experiment id"
        actionLabel="Set to T1"
        onSubmit={(id) => experiments.setTreatment(id, 'T1')}
      />
    </Section>
  );
}
