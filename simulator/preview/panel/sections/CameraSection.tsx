import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section, Slider, Switch } from '../controls';

const OBEYS = 'does as told';
const STANDINGS = ['inFrame', 'halfOut', 'tooClose', 'gone'] as const;
const POSES = ['ready', 'standing', 'armsUp'] as const;
const SIDES = ['front', 'left', 'back', 'right'] as const;

/** The severities of a person's mistakes. No model distinguishes more than these. */
const MISTAKES = [3, 3, 3, 3, 3];

const { angle, call, camera, interruptions, person, photoLibrary, sounds } = simulatedPhone;

function choose(option: string) {
  const standing = STANDINGS.find((one) => one === option);
  if (standing) person.stand(standing);
  else person.obey();
}

function Call() {
  const status = call.status();
  return (
    <Actions>
      <Action label="Call" disabled={status !== 'none'} onPress={call.ring} />
      <Action label="Decline" disabled={status !== 'ringing'} onPress={call.decline} />
      <Action label="Answer" disabled={status !== 'ringing'} onPress={call.answer} />
      <Action label="Hang up" disabled={status !== 'talking'} onPress={call.hangUp} />
      <Action label="An alarm sounds" onPress={interruptions.soundAlarm} />
      <Action label="An alarm ends" onPress={interruptions.stopAlarm} />
      <Action label="Headphones are pulled out" onPress={interruptions.pullOutHeadphones} />
    </Actions>
  );
}

/** The camera, how the phone stands, and who stands before it. */
export function CameraSection() {
  const owner = camera.owner();

  return (
    <Section title="Camera" status={owner ? `${camera.status()}: ${owner}` : 'off'}>
      <Slider
        label="Phone leans back"
        least={-90}
        most={90}
        value={angle.current().degrees}
        onChange={angle.lean}
      />
      <Switch
        label="Phone on its side"
        isOn={angle.current().side === 'landscape'}
        onChange={(isOnItsSide) => angle.rotate(isOnItsSide ? 'landscape' : 'portrait')}
      />
      <Choice
        label="Person"
        options={[OBEYS, ...STANDINGS]}
        value={person.isObeying() ? OBEYS : person.scene().standing}
        onChange={choose}
      />
      <Actions>
        {POSES.map((pose) => (
          <Action key={pose} label={`Pose: ${pose}`} onPress={() => person.pose(pose)} />
        ))}
        {SIDES.map((side) => (
          <Action key={side} label={`Turn: ${side}`} onPress={() => person.turn(side)} />
        ))}
      </Actions>
      <Actions>
        <Action label="Phone falls" onPress={angle.fall} />
        <Action label="Exercise badly" onPress={() => person.exerciseWith(MISTAKES)} />
        <Action label="Exercise well" onPress={() => person.exerciseWith([])} />
        <Action label="Hand passes" onPress={() => camera.cover(1000)} />
        <Action label="Hand stays" onPress={() => camera.cover(60_000)} />
        <Action label="End turn early" onPress={camera.endTurnEarly} />
      </Actions>
      <Switch
        label="Camera in use elsewhere"
        isOn={camera.isUsedElsewhere()}
        onChange={camera.inUseElsewhere}
      />
      <Call />
      <Lines lines={sounds.played().slice(-5).map(nameOf)} whenEmpty="No sound has been played." />
      <Lines
        lines={photoLibrary.photos().map(({ name }) => name)}
        whenEmpty="The photo library is empty."
      />
    </Section>
  );
}

const nameOf = (address: string) => address.slice(address.lastIndexOf('/') + 1);
