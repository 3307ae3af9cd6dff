export interface Subject {
  /** The name of the domain's manifest and listeners. No real domain has it. */
  name: string;
  unit: string;
  /** The figure of the domain's first card, before any sync. */
  figure: number;
}

const subject = (name: string, figure: number, unit: string): Subject => ({ name, figure, unit });

export const SUBJECTS: readonly Subject[] = [
  subject('Walking', 6420, 'steps'),
  subject('Pulse', 62, 'bpm'),
  subject('Naps', 25, 'min'),
  subject('Cycling', 14, 'km'),
  subject('Water', 1200, 'ml'),
  subject('Breathing', 14, 'per min'),
  subject('Stairs', 9, 'floors'),
  subject('Swimming', 20, 'lengths'),
  subject('Stretching', 12, 'min'),
  subject('Daylight', 48, 'min'),
  subject('Rowing', 2000, 'm'),
  subject('Balance', 71, 'points'),
  subject('Posture', 64, 'points'),
  subject('Mood', 7, 'points'),
  subject('Focus', 90, 'min'),
  subject('Hiking', 8, 'km'),
  subject('Dancing', 35, 'min'),
  subject('Fibre', 24, 'g'),
  subject('Standing', 6, 'hours'),
  subject('Recovery', 68, 'points'),
];
