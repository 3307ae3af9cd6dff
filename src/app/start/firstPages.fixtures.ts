import { mockCatalogWorkoutJS } from '#camera-workouts/samples';
import {
  gatesOf,
  simulatedHealthData,
  simulatedMealPlan,
  simulatedMovement,
  simulatedRecommendations,
  simulatedShoppingList,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

const MAYA = 'person-maya';
const { bedside, devices, permissions, personAuthentication, voice } = simulatedPhone;
const BEDSIDE = {
  deviceSerialNumber: bedside.serialNumber,
  deviceType: 'D9WT2L7PXK4MQS',
  endpointId: bedside.endpointId,
};

interface FirstPage {
  page: string;
  params?: object;
  /** Prepares data for the page, if the people's history has none. */
  prepare?: () => void;
  shows: RegExp;
  /** What the page may show instead if its answers are slow, as what somebody is reading stays. */
  showsBefore?: RegExp;
}

/** A page of each domain, and a figure or name in it that only the phone or a service knows. */
export const FIRST_PAGES: readonly FirstPage[] = [
  { page: 'ActivityPage', shows: /Steps4,246/ },
  {
    page: 'ActivitySessionDetailsPage',
    params: { sessionId: `history/${MAYA}/2025-06-08/0`, sessionVersion: '' },
    shows: /36 minActive time\d+Points earned/,
    showsBefore: /36 min/,
  },
  { page: 'LiveHeartRateLivePage', shows: /\d+bpm/ },
  { page: 'SleepLandingPage', shows: /82GOODAsleep6 h 35 min/ },
  {
    page: 'VBCResultPageNavigationWrapper',
    params: {},
    prepare: () => simulatedHealthData.addBodyScans(MAYA, 3),
    shows: /27.7 %Healthy.*136 lb/,
  },
  {
    page: 'VBMLandingPage',
    prepare() {
      voice.enrol();
      simulatedHealthData.addToneDay(MAYA, '2025-06-13', { count: 3 });
    },
    shows: /Angry19 %.*2 min 25 sec.*you sounded stressed/,
  },
  { page: 'DevicePage', shows: /Connected80% battery/ },
  {
    page: 'BraskMainPageWrapper',
    params: { pageToShow: 'DomainPage' },
    prepare() {
      simulatedMovement.addAssessments(MAYA, 2);
      simulatedMovement.addCorrectives(MAYA, 6);
    },
    shows: /81Very good.*2 of 3 days.*Stand firmly3 exercises/,
  },
  {
    page: 'AiwIngressPage',
    params: { contentId: 'camera', contentMetadata: mockCatalogWorkoutJS, onWorkoutCompleted() {} },
    prepare: () => permissions.set('camera', 'granted'),
    shows: /Train in front of a bigger screen/,
  },
  { page: 'ProfilePage', shows: /April 17, 1991.*136 lb/ },
  {
    page: 'VerificationInfoPage',
    prepare() {
      gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');
      personAuthentication.setStanding(MAYA, 'PIN');
    },
    shows: /Security PIN/,
  },
  {
    page: 'MealPlanPage',
    prepare: () =>
      simulatedMealPlan.plan(MAYA, { MealTypes: ['LUNCH'], FavoriteIngredients: ['TOFU'] }),
    shows: /Tofu/,
  },
  {
    page: 'MyLabsRecipeDetailPage',
    params: { contentId: 'recipe-greek-salad' },
    shows: /1 cucumber/,
  },
  { page: 'MyLabsBrowsePageWrapper', shows: /Move every day.*Berry porridge/ },
  {
    page: 'MyLabsExperimentDetailPage',
    params: { catalogExperimentId: 'program-yoga-week' },
    shows: /7 days.*Less stress/,
  },
  {
    page: 'FitnessHubPage',
    prepare: () => void simulatedRecommendations.start(MAYA),
    shows: /3x per week.*Workout 1Shoulder care/,
  },
  { page: 'InsightsWeeklyReportPage', shows: /8592%.*Deep sleep.*1 h 30 min/ },
  {
    page: 'GroceryListPage',
    prepare: () => simulatedShoppingList.assistant.add(MAYA, 'Tofu, 2'),
    shows: /Tofu, 2/,
  },
  {
    page: 'AlarmsHomePage',
    params: { endpoint: BEDSIDE },
    prepare() {
      devices.add();
      bedside.assistant.addAlarm('with music');
    },
    shows: /6:30.*Every Day/,
  },
  {
    page: 'NocturoSettingsStarterPage',
    prepare: () => void devices.add(),
    shows: /100%.*70%/,
  },
];
