// Under a prefix for the kind of enrolment. Not built yet: records nothing.

export function recordEnrollmentCounter(_name: string, _kind: string, _value: number): void {}

export function recordEnrollmentSuccessMetric(_name: string): void {}

export function recordEnrollmentFailureMetric(_name: string): void {}
