import type { Content, Domain } from './content/Content';
import { contents } from './content/contents';
import { inWords, TOTAL_TIMES } from './content/recipes';
import { isNew } from './toCard';
import { isOffered } from './withdrawn';

/** One filter of a request. */
export interface FilterParam {
  type: string;
  value: string;
}

/**
 * Turns a text into a key. Links to this page write "Workout type" and "Yoga", and the catalog
 * WORKOUT_TYPE and YOGA.
 */
const keyOf = (text: string) => text.trim().toUpperCase().replaceAll(' ', '_');

const isAll = (value: string) => ['ALL', 'FEATURED', ''].includes(keyOf(value));

/** For allergens, all chosen values have to match. For all other types, any of them is enough. */
const TYPE_OF_WHICH_ALL_COUNT = 'ALLERGENS';

function answersOf(content: Content, type: string): readonly string[] {
  if (type === 'DOMAIN') return [content.domainId];
  if (type === 'CONTENT_TYPE') return [content.contentType];
  if (type === 'BADGE') return isNew(content) ? ['NEW'] : [];
  return content.traits[type] ?? [];
}

const KNOWN_TYPES = new Set([
  'DOMAIN',
  'CONTENT_TYPE',
  'BADGE',
  ...contents.flatMap(({ traits }) => Object.keys(traits)),
]);

/** A type that the catalog doesn't know, such as a session's token, filters nothing. */
export function filterContents<Some extends Content>(
  some: readonly Some[],
  params: readonly FilterParam[],
): Some[] {
  const wanted = new Map<string, string[]>();
  for (const { type, value } of params) {
    const key = keyOf(type);
    if (!KNOWN_TYPES.has(key) || isAll(value)) continue;
    wanted.set(key, [...(wanted.get(key) ?? []), keyOf(value)]);
  }

  return some.filter(isOffered).filter((content) =>
    [...wanted].every(([type, values]) => {
      const answers = answersOf(content, type).map(keyOf);
      return type === TYPE_OF_WHICH_ALL_COUNT
        ? values.every((value) => answers.includes(value))
        : values.some((value) => answers.includes(value));
    }),
  );
}

const TITLES: Partial<Record<string, string>> = {
  CONTENT_TYPE: 'Kind',
  ALLERGENS: 'Diets and allergies',
  IMPACT: 'Good for',
};

const LABELS: Partial<Record<string, string>> = {
  ...Object.fromEntries(TOTAL_TIMES.map(([time, name]) => [name, `${time} min`])),
  ONE_HOUR: '1 h',
  GREATER_THAN_ONE_HOUR: 'Over 1 h',
  AI_WORKOUT: 'With the camera',
  CHECK_IN_WORKOUT: 'Check-in',
  EXCLUDES_RED_MEAT: 'No red meat',
};

/** Filters whose values are names, such as "Middle Eastern". */
const OF_NAMES = ['CUISINE', 'PARTNER'];

/** Filters that have a button for all. */
const WITH_ALL = ['LEVEL', 'MEAL_TYPE'];
/** Filters with long lists, which open one at a time. */
const FOLDED = ['ALLERGENS', 'CUISINE', 'EATING_STYLE', 'MAIN_INGREDIENT', 'PARTNER', 'TOTAL_TIME'];

/** Turns a key such as "DAIRY_FREE" into a text: "Dairy free". */
export const toText = (key: string) =>
  key.charAt(0) + key.slice(1).toLowerCase().replaceAll('_', ' ');

function labelOf(type: string, value: string): string {
  if (type === 'IMPACT') return value;
  return LABELS[value] ?? (OF_NAMES.includes(type) ? inWords : toText)(value);
}

/** All filter types that these contents have, in the order in which they first come up. */
function typesOf(some: readonly Content[]): string[] {
  const types = ['CONTENT_TYPE', ...some.flatMap(({ traits }) => Object.keys(traits))];
  return [...new Set(types)].filter((type) => valuesOf(some, type).length > 1);
}

const valuesOf = (some: readonly Content[], type: string) => [
  ...new Set(some.flatMap((content) => answersOf(content, type))),
];

/**
 * The buttons of one filter. `some` is all that the page could show. A button that would leave
 * nothing is disabled.
 */
function buttonListOf(some: readonly Content[], type: string, params: readonly FilterParam[]) {
  const times: string[] = TOTAL_TIMES.map(([, name]) => name);
  const values = valuesOf(some, type).toSorted((a, b) => times.indexOf(a) - times.indexOf(b));
  const chosen = params.filter((param) => keyOf(param.type) === type).map(({ value }) => value);
  const isChosen = (value: string) => chosen.some((one) => keyOf(one) === keyOf(value));
  const others = params.filter((param) => keyOf(param.type) !== type);
  const left = filterContents(some, others);

  const buttons = values.map((value) => ({
    id: value,
    displayLabel: labelOf(type, value),
    selected: isChosen(value),
    disabled: !isChosen(value) && filterContents(left, [{ type, value }]).length === 0,
  }));
  const all = { id: 'ALL', displayLabel: 'All', selected: values.every(isChosen), disabled: false };
  return { category: type, buttons: WITH_ALL.includes(type) ? [all, ...buttons] : buttons };
}

export function filterConfigOf(
  some: readonly Content[],
  domainId: Domain,
  params: readonly FilterParam[],
) {
  const types = typesOf(some);
  const titleOf = (type: string) => TITLES[type] ?? toText(type);
  const folded = types.filter((type) => FOLDED.includes(type));
  const nodes = types
    .filter((type) => !FOLDED.includes(type))
    .map((type) => ({ title: titleOf(type), buttonList: buttonListOf(some, type, params) }));
  const more = {
    title: 'More',
    accordions: folded.map((type) => ({
      title: titleOf(type),
      isExpanded: false,
      buttonList: buttonListOf(some, type, params),
    })),
  };
  return {
    domainId,
    title: 'Filters',
    filterNodes: folded.length > 0 ? [...nodes, more] : nodes,
    totalResults: filterContents(some, params).length,
  };
}

/** A filter in the older form, without labels and counts. */
export function filterWidgetOf(
  some: readonly Content[],
  domainId: Domain,
  params: readonly FilterParam[],
) {
  return {
    domainId,
    filterSections: typesOf(some).map((type) => ({
      type,
      values: buttonListOf(some, type, params).buttons.map(({ id, selected }) => ({
        value: id,
        selected,
      })),
    })),
    impactFilters: [],
    text: 'Filters',
  };
}
