import { navigate } from '#core/navigation';
import type { UserExperimentWrapper } from '#programs/base';
import { ProgramCard } from '#programs/cards';

import { getString } from './strings';

/** A running program that the catalog no longer has. The person can end it on its page. */
export function WithdrawnProgram({ userExperiment }: { userExperiment: UserExperimentWrapper }) {
  const { experimentId, experimentInstanceId } = userExperiment.userExperimentInstance;
  return (
    <ProgramCard
      title={getString('withdrawn')}
      userExperiment={userExperiment}
      onPress={() =>
        navigate('MyLabsExperimentDetailPage', {
          catalogExperimentId: experimentId,
          userExperimentId: experimentInstanceId,
        })
      }
    />
  );
}
