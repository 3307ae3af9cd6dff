import { expect, test } from 'vitest';

import { verrinDomainActionCreators as actions, verrinDomainReducer as reduce } from './store';

test('each action sets its own field, and a reset takes all of them back', () => {
  const fresh = reduce(undefined, actions.resetDomainState());
  const enrolled = reduce(fresh, actions.setEnrollmentStatus(true));
  const both = reduce(enrolled, actions.setEnrollmentOrigin('Hub'));

  expect(both.enrollment.toJS()).toEqual({ enrollmentStatus: true, enrollmentOrigin: 'Hub' });
  expect(both.liveMode).toBe(fresh.liveMode);
  expect(reduce(both, actions.setEnrollmentOrigin(null)).enrollment.enrollmentOrigin).toBeNull();
  expect(reduce(both, actions.resetDomainState())).toEqual(fresh);
});
