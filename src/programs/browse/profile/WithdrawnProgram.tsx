import { navigate } from '#core/navigation';
import type { UserExperimentWrapper } from '#programs/base';
import { ProgramCard } from '#programs/cards';

import { getString } from './strings';

/** It runs although the catalog no longer knows it. Its page can end it. */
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
