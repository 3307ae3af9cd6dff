/** A domain can fail in its code, its time, its data and its drawing. */
export const domainTroubles = [
  'cannot be loaded',
  'refuses to register',
  /** Each load throws at once. */
  'refuses to load',
  /** Each load yields one batch, and then throws. */
  'fails halfway',

  /** Each load ends without a card. */
  'has nothing',

  'slow',
  /** Neither registration nor load ever answers. */
  'hangs',

  /** The domain's first card turns into `TOO_MANY_CARDS`. */
  'sends too much',
  /** The data of the domain's first card has no JSON text. */
  'sends circular data',

  /** The domain's first card throws while it is drawn. */
  'sends a broken card',
] as const;

export type DomainTrouble = (typeof domainTroubles)[number];

export const SLOW_DOMAIN_MS = 3000;
export const TOO_MANY_CARDS = 5000;
