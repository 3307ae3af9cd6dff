import { simulatedPhone } from '#simulator/phone';

/** Plays the phone's sounds. It shows nothing. */
export function Speaker() {
  const { sounds } = simulatedPhone;
  const sound = sounds.current();
  if (!sound) return null;

  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- What it says is on the panel.
    <audio
      key={sound.at}
      src={sound.uri}
      autoPlay
      ref={(element) => {
        if (element) element.volume = sounds.volume();
      }}
    />
  );
}
