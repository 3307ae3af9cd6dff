import { Gender } from '#platform/health-data';

/** Names a group of people in sentences that compare values. */
export const nameOfPeople = (gender: Gender): string =>
  gender === Gender.Female ? 'females' : 'males';
