import { getDeviceOobeDateTime, wearableDeviceNames } from '#home/device-onboarding';
import { homePageLog as log } from '#home/feed';

async function isAnyWearableNewerThan(days: number): Promise<boolean> {
  const answers = await Promise.all(
    wearableDeviceNames.map(async (name) => {
      const onboardedAt = await getDeviceOobeDateTime(name);
      if (!onboardedAt) {
        log.info(`[ftueUtils] ${name} hasn't been oobe'd.`);
        return false;
      }

      const elapsedDays = -onboardedAt.diffNow('days').days;
      log.info(`[ftueUtils] OOBE was completed ${elapsedDays} days ago for ${name}.`);
      return elapsedDays < days;
    }),
  );
  return answers.includes(true);
}

export const canShowFTUECards = () => isAnyWearableNewerThan(14);
export const canShowEducationCards = () => isAnyWearableNewerThan(7);
