import * as v from 'valibot';

import { PFP_LOG_TAG, PfpLog } from '#fitness-plan/base';
import { healthRecClientInvoker, HealthRecAPIStage, PFPConsts } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { apiToImplementation } from '#platform/signed-requests';
import { buildSettings } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';

import { AnswerButtons } from './AnswerButtons';

const CUSTOMER_PATH = '/external/customers/v1';

const getQuestionnairesHost = () =>
  buildSettings.get(
    PFPConsts.HEALTH_REC_STAGE === HealthRecAPIStage.PROD_NA
      ? 'questionnairesHost'
      : 'questionnairesGammaHost',
  );

const deleteAnswers = apiToImplementation(
  {
    name: 'deleteWobAnswers',
    method: 'DELETE',
    path: CUSTOMER_PATH,
    onArgs: () => ({}),
    answer: v.unknown(),
    getApiKey: () => PFPConsts.WOB_CONFIG_API_KEY,
  },
  getQuestionnairesHost,
  PFP_LOG_TAG,
);

async function deletePlanData(): Promise<void> {
  PfpLog.info('received deleteUserData request');
  await healthRecClientInvoker.deleteUserData();
  PfpLog.info('Deletion completed');
}

// If one of them fails, the account stays signed in, and the error shows.
const QUESTIONS = {
  'Delete PFP User data': async () => {
    await deletePlanData();
    await Authentication.logOut();
  },
  'Delete PFP & WOB answers data': async () => {
    await deletePlanData();
    PfpLog.info(`requesting url ${getQuestionnairesHost()}${CUSTOMER_PATH}`);
    const response = await deleteAnswers('PFPDeleteUserDataDebug');
    PfpLog.info(`request returned with response: ${JSON.stringify(response)}`);
    await Authentication.logOut();
  },
};

const TEST_IDS = ['delete-pfp-user-data', 'delete-wob-user-data'];

/** Deletes the person's data, also at the services, and signs out at the end. */
export default function PFPDeleteUserDataDebug() {
  return (
    <RivuzeDeveloperPage title="Fitness plan: delete data">
      <AnswerButtons questions={QUESTIONS} testIDs={TEST_IDS} />
    </RivuzeDeveloperPage>
  );
}
