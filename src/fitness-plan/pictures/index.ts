// These files hold pictures and nothing else.
export * from './charts';
export * from './choices';
export * from './icons';
export * from './photos';
// A done workout has the mark of a day that was done.
export { RiDezAdherenceYes as CompletedCheckmark } from '#programs/pictures';
