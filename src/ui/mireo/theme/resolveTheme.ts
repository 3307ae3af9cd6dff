export type ColorMode = 'light' | 'dark';

const STATES = ['isPressed', 'isDisabled', 'isFocused'] as const;

export type States = Partial<Record<(typeof STATES)[number], boolean>>;

/**
 * A part of a theme: plain props, `_bundles` for inner elements, and `__blocks` that only count
 * under a condition.
 */
export type ThemeBlock<Props> = Props & {
  __dark?: ThemeBlock<Props>;
  __isPressed?: ThemeBlock<Props>;
  __isDisabled?: ThemeBlock<Props>;
  __isFocused?: ThemeBlock<Props>;
};

/** A component's theme. All of `Props` are optional, because each block only sets some. */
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

/** Merges records key by key, and replaces all other values. Neither argument is changed. */
function merge(base: Entries, block: unknown): Entries {
  if (!isRecord(block)) return base;
  const merged = { ...base };
  for (const [key, value] of Object.entries(block)) {
    const earlier = merged[key];
    merged[key] = isRecord(earlier) && isRecord(value) ? merge(earlier, value) : value;
  }
  return merged;
}

/**
 * Resolves a theme. The order is: default, variant, size, dark mode, states. Later ones override
 * earlier ones.
 */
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
