import { Gender } from '#platform/health-data';

/** For the sentences that compare a value with those of others. */
export const nameOfPeople = (gender: Gender): string =>
  gender === Gender.Female ? 'females' : 'males';
