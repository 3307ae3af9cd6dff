export type ColorMode = 'light' | 'dark';

const STATES = ['isPressed', 'isDisabled', 'isFocused'] as const;

export type States = Partial<Record<(typeof STATES)[number], boolean>>;

/** Plain props, `_bundles` for inner elements, and `__blocks` that count only under a condition. */
export type ThemeBlock<Props> = Props & {
  __dark?: ThemeBlock<Props>;
  __isPressed?: ThemeBlock<Props>;
  __isDisabled?: ThemeBlock<Props>;
  __isFocused?: ThemeBlock<Props>;
};

/** Every one of `Props` is optional, as each block sets only some. */
export interface ComponentTheme<Props> {
  default?: ThemeBlock<Props>;
  variants?: Record<string, ThemeBlock<Props>>;
  sizes?: Record<string, ThemeBlock<Props>>;
}

export interface ThemeChoice {
  variant?: string;
  size?: string;
}

type Entries = Record<string, unknown>;

function isRecord(value: unknown): value is Entries {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Records merge key by key, all else is replaced whole. Neither argument is changed. */
function merge(base: Entries, block: unknown): Entries {
  if (!isRecord(block)) return base;
  const merged = { ...base };
  for (const [key, value] of Object.entries(block)) {
    const earlier = merged[key];
    merged[key] = isRecord(earlier) && isRecord(value) ? merge(earlier, value) : value;
  }
  return merged;
}

/** Default, variant, size, dark mode, states: each wins over those before it. */
export function resolveTheme<Props>(
  theme: ComponentTheme<Props>,
  { variant = '', size = '' }: ThemeChoice,
  colorMode: ColorMode,
  states: States,
): Props {
  let resolved = [theme.default, theme.variants?.[variant], theme.sizes?.[size]].reduce<Entries>(
    merge,
    {},
  );
  if (colorMode === 'dark') resolved = merge(resolved, resolved.__dark);
  for (const state of STATES) {
    if (states[state]) resolved = merge(resolved, resolved[`__${state}`]);
  }

  const props = Object.entries(resolved).filter(([key]) => !key.startsWith('__'));
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Merged of blocks of this type alone.
  return Object.fromEntries(props) as Props;
}
