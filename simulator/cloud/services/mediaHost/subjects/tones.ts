/** The color of a ground, and of the disc that lies on it. */
export type Ground = readonly [ground: string, disc: string];

/** The papers that a subject's pictures are cut from. */
export interface Tones {
  /** The subject's pictures take turns with these grounds. */
  grounds: readonly [Ground, ...Ground[]];
  light: string;
  main: string;
  dark: string;
  accent: string;
}

const BODY: Tones = {
  grounds: [
    ['#F5EBF1', '#fff'],
    ['#EBD6E4', '#F5EBF1'],
    ['#FBEBB7', '#fff'],
  ],
  light: '#EBD6E4',
  main: '#9C6CA6',
  dark: '#715882',
  accent: '#FFB957',
};

const ACTIVITY: Tones = {
  grounds: [
    ['#FFF3F2', '#fff'],
    ['#FBEBB7', '#fff'],
    ['#FFCFCF', '#FFF3F2'],
  ],
  light: '#FF7897',
  main: '#E31F64',
  dark: '#A90067',
  accent: '#FFB957',
};

const BY_SUBJECT: Partial<Record<string, Tones>> = {
  activity: ACTIVITY,
  heart: { ...ACTIVITY, grounds: [['#FFF3F2', '#fff']] },
  charging: {
    grounds: [['#D2F7E7', '#fff']],
    light: '#006A63',
    main: '#00464F',
    dark: '#002F36',
    accent: '#FFCF36',
  },
  sleep: {
    grounds: [
      ['#232B62', '#3F4B97'],
      ['#3F4B97', '#232B62'],
      ['#646EAC', '#232B62'],
    ],
    light: '#E6E8F0',
    main: '#B9BDD3',
    dark: '#808CB8',
    accent: '#FBEBB7',
  },
  mind: {
    grounds: [
      ['#ebf6fa', '#fff'],
      ['#82c8e3', '#ebf6fa'],
      ['#FBEBB7', '#fff'],
    ],
    light: '#82c8e3',
    main: '#0087b4',
    dark: '#004d6e',
    accent: '#FFB957',
  },
};

/** The tones of the subject that a name begins with. Any other name is about a body. */
export const tonesOf = (name: string): Tones => BY_SUBJECT[name.split('-')[0] ?? ''] ?? BODY;
