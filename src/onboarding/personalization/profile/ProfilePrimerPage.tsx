/*
 * Shows a fixed list of reasons and saves nothing. "Next" opens the birthday page and hands on the
 * choice from this page's own parameters, because the birthday flow registers the person from it.
 */
import { usePageHandle, usePageParams } from '#core/navigation';
import { oobeNavigate } from '#onboarding/progress';
import { RivuzeBulletPointList } from '#ui/lists';

import { readChoice } from '../persons/PersonChoice';
import { getString } from '../strings';
import { QuestionsPicture } from './pictures';
import { ProfileStep } from './ProfileStep';

/**
 * The bullets keep this order. Each entry completes a string key, so 'age' needs the text
 * `oobe_profile_primer_age`.
 */
const POINTS = ['age', 'body', 'change'] as const;

/** Explains to new people why the next pages ask their questions. */
export function ProfilePrimerPage() {
  const page = usePageHandle();
  const choice = readChoice(usePageParams<'ProfilePrimer'>());

  return (
    <ProfileStep
      title={getString('oobe_profile_primer_title')}
      description={getString('oobe_profile_primer_description')}
      picture={QuestionsPicture}
      onNext={() => void oobeNavigate(page, 'ProfilePrimer', 'Birthday', undefined, choice)}
    >
      <RivuzeBulletPointList
        texts={POINTS.map((point) => getString(`oobe_profile_primer_${point}`))}
      />
    </ProfileStep>
  );
}
