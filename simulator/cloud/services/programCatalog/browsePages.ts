import { Refusal } from '../../serving/answers';
import type { Content, Domain } from './content/Content';
import { contents } from './content/contents';
import { programs } from './content/programs';
import { recipes } from './content/recipes';
import { shortSessions } from './content/shortSessions';
import { workouts } from './content/workouts';
import { filterConfigOf, filterContents, filterWidgetOf, type FilterParam } from './filters';
import { savedContentsOf } from './savedCards';
import { toCard, toCarouselCard } from './toCard';
import { isOffered } from './withdrawn';

/** A request for a browse page, with its filters. */
export interface BrowseQuestion {
  pageId: string;
  version: number;
  personId: string;
  filterParams: readonly FilterParam[];
  paginationToken?: string;
}

export interface BrowsePage {
  browsePageItems:
    | { layoutType: 'List'; cards: object[] }
    | { layoutType: 'Carousel'; carousels: { title: string; cards: object[] }[] };
  /** The token of the next page with the same filters. */
  paginationToken?: string;
  filterConfig?: object;
  domainsFilterWidget?: object[];
}

const PAGE_SIZE = 20;
/** The first page version that has workouts before the camera. */
const CAMERA_VERSION = 5;

const isBeforeCamera = ({ contentType }: Content) =>
  contentType === 'AI_WORKOUT' || contentType === 'CHECK_IN_WORKOUT';

/**
 * One page of the contents. Its token tells where the next page begins, and works only with the
 * same filters.
 */
function pageOf(some: readonly Content[], question: BrowseQuestion, describe = toCard) {
  const { pageId, version, filterParams, paginationToken } = question;
  const mark = ` of ${pageId} ${version} ${JSON.stringify(filterParams)}`;
  if (paginationToken && !paginationToken.endsWith(mark)) {
    throw new Refusal(400, 'The pagination token is of other filters.');
  }
  const start = paginationToken ? Number.parseInt(paginationToken, 10) : 0;
  const end = start + PAGE_SIZE;
  return {
    cards: some.slice(start, end).map((content) => describe(content, question.personId)),
    ...(end < some.length && { paginationToken: `${end}${mark}` }),
  };
}

/** A page that lists all matching contents, card under card. */
function listPage(
  some: readonly Content[],
  domainId: Domain,
  question: BrowseQuestion,
): BrowsePage {
  const { cards, ...next } = pageOf(filterContents(some, question.filterParams), question);
  return {
    browsePageItems: { layoutType: 'List', cards },
    ...next,
    filterConfig: filterConfigOf(some, domainId, question.filterParams),
  };
}

function carouselPage(
  some: readonly Content[],
  question: BrowseQuestion,
  title: string,
): BrowsePage {
  const { cards, ...next } = pageOf(some, question, toCarouselCard);
  return {
    browsePageItems: { layoutType: 'Carousel', carousels: [{ title, cards }] },
    ...next,
  };
}

const sessionsOf = (domain: Domain) => shortSessions.filter(({ domainId }) => domainId === domain);

/** The page for people who haven't chosen a domain. No card appears in it twice. */
function featuredPage({ version, personId }: BrowseQuestion): BrowsePage {
  const carousel = (title: string, subtitle: string, some: readonly Content[]) => ({
    title,
    subtitle,
    cards: some.slice(0, 10).map((content) => toCarouselCard(content, personId)),
  });
  const carousels = [
    carousel(
      'Start small',
      'Programs of a week',
      programs.filter(({ days }) => days === 7),
    ),
    carousel('Sleep better tonight', 'Sounds, stories and exercises', sessionsOf('SLEEP')),
    carousel(
      'Ten minutes are enough',
      'Workouts for beginners',
      filterContents(workouts, [{ type: 'LENGTH', value: 'SHORT' }]).filter(
        (workout) => !isBeforeCamera(workout),
      ),
    ),
    carousel(
      'Quick to cook',
      'Recipes of 15 minutes',
      filterContents(recipes, [{ type: 'TOTAL_TIME', value: 'FIFTEEN' }]),
    ),
  ];
  if (version >= CAMERA_VERSION) {
    carousels.splice(
      1,
      0,
      carousel('With the camera', 'It counts for you', workouts.filter(isBeforeCamera)),
    );
  }
  return { browsePageItems: { layoutType: 'Carousel', carousels } };
}

const isDomain = (value: string): value is Domain =>
  programs.some(({ domainId }) => domainId === value);

function programsPage(question: BrowseQuestion): BrowsePage {
  const domains = question.filterParams.filter(({ type }) => type === 'Domain');
  const domain = domains[0]?.value ?? '';
  if (!isDomain(domain)) {
    return question.filterParams.length > domains.length
      ? listPage(programs, 'FEATURED', question)
      : featuredPage(question);
  }
  return listPage(filterContents(programs, domains), domain, question);
}

function workoutsPage(question: BrowseQuestion): BrowsePage {
  const offersCamera = question.version >= CAMERA_VERSION;
  const offered = workouts.filter((workout) => offersCamera || !isBeforeCamera(workout));
  return listPage(offered, 'ACTIVITY', question);
}

/** The page for mindfulness, which still has the older form. */
function mindfulnessPage(question: BrowseQuestion): BrowsePage {
  const sessions = sessionsOf('MINDFULNESS');
  const { filterConfig: _, ...page } = listPage(sessions, 'MINDFULNESS', question);
  return {
    ...page,
    domainsFilterWidget: [filterWidgetOf(sessions, 'MINDFULNESS', question.filterParams)],
  };
}

/** The contents with these ids, in their order. Unknown ids are left out. */
function namedContents(params: readonly FilterParam[]): Content[] {
  const offered = contents.filter(isOffered);
  return params.flatMap(({ value }) => offered.find(({ contentId }) => contentId === value) ?? []);
}

const ID_TYPES = ['WorkoutId', 'AIWorkoutId'];

function relatedPage(question: BrowseQuestion): BrowsePage {
  const named = question.filterParams.filter(({ type }) => ID_TYPES.includes(type));
  const found =
    named.length > 0
      ? namedContents(named)
      : filterContents(
          contents.filter((content) => !isBeforeCamera(content)),
          question.filterParams,
        );
  return carouselPage(found, question, 'More to try');
}

/** The browse pages by their ids. */
export const browsePages: Readonly<
  Partial<Record<string, (question: BrowseQuestion) => BrowsePage>>
> = {
  browsePrograms: programsPage,
  browseWorkouts: workoutsPage,
  browseRecipes: (question) => listPage(recipes, 'NUTRITION', question),
  browseSleepSingles: (question) => listPage(sessionsOf('SLEEP'), 'SLEEP', question),
  browseMindfulnessSingles: mindfulnessPage,
  RelatedLabs: relatedPage,
  ContentCarousels: (question) =>
    carouselPage(filterContents(contents, question.filterParams), question, 'For you'),
  BookmarksContentCarousels: (question) =>
    carouselPage(
      filterContents(savedContentsOf(question.personId), question.filterParams),
      question,
      'Saved',
    ),
};
