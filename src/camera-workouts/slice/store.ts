/*
 * Joins two tables of handlers into the one reducer of the camera workout. An action that
 * experienceHandlers knows goes to the experience alone, while the others get the whole state,
 * where small setters copy one part and merge the payload into it. The profile and the debug
 * options outlive a workout, and the other parts are made anew when the state is cleared. Readers
 * outside the reducer get the same defaults as long as the store has no state for this slice.
 */
import { DomainStats } from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';
import {
  createSliceReducer,
  getState,
  type ActionHandlers,
  type ActionOf,
  type RootDomainState,
} from '#core/store';

import type { aiwActionCreators, experienceActionCreators } from './actions';
import { createExperienceState } from './experience';
import { experienceHandlers } from './reduceExperience';
import {
  createAiwState,
  createWorkoutState,
  NO_PROGRESS,
  type HostedAssets,
  type RAiwState,
  type RAssetsState,
  type RDebugState,
  type REventsState,
  type RGeneralState,
  type RProfile,
} from './state';

/**
 * The payload's fields carry the names of the state's fields, which lets one setter serve many
 * actions. A field that the payload lacks keeps its value.
 */
const setGeneral = (state: RAiwState, { payload }: { payload: Partial<RGeneralState> }) => ({
  ...state,
  generalState: { ...state.generalState, ...payload },
});
/**
 * Merges one level deep: a nested object such as ame is replaced as a whole, so a caller must pass
 * all of it.
 */
const setEvents = (state: RAiwState, { payload }: { payload: Partial<REventsState> }) => ({
  ...state,
  eventsState: { ...state.eventsState, ...payload },
});
/**
 * Copies ame first, so that workoutReps survives a change of isPersonInFrame.
 */
const setFrame = (
  state: RAiwState,
  { payload }: { payload: { isPersonInFrame: boolean | null } },
) => setEvents(state, { payload: { ame: { ...state.eventsState.ame, ...payload } } });
const setProfile = (state: RAiwState, { payload }: { payload: Partial<RProfile> }) => ({
  ...state,
  profileState: { ...state.profileState, ...payload },
});
const setAssets = (state: RAiwState, { payload }: { payload: Partial<RAssetsState> }) => ({
  ...state,
  assets: { ...state.assets, ...payload },
});
const setDebug = (state: RAiwState, { payload }: { payload: Partial<RDebugState> }) => ({
  ...state,
  debugState: { ...state.debugState, ...payload },
});
/**
 * For an id in both maps the entry of hosted wins, but it keeps its earlier place. Entries that
 * hosted lacks stay.
 */
const merge = (held: HostedAssets, hosted: HostedAssets): HostedAssets =>
  new Map([...held, ...hosted]);

type OtherActionCreators = Omit<typeof aiwActionCreators, keyof typeof experienceActionCreators>;

const handlers: ActionHandlers<RAiwState, ActionOf<OtherActionCreators>> = {
  // createWorkoutState returns no profileState or debugState, so the spread leaves these two as
  // they are. It runs again at each clearing, which reads the default volumes anew.
  AIW_CLEAR_ALL_STATE: (state) => ({ ...state, ...createWorkoutState() }),
  AIW_SET_CAMERA_PERMISSION_STATUS: setGeneral,
  AIW_SET_IS_VIDEO_INGESTION_ENABLED: setGeneral,
  AIW_SET_DOMAIN_CACHES_DIR: setGeneral,
  AIW_SET_TAP_THE_SCREEN_SHOWN_COUNT: setGeneral,
  AIW_SET_IS_CC_ENABLED: setGeneral,
  AIW_SET_IS_DEVICE_COMPATIBLE: setGeneral,
  AIW_SET_USER_MUSIC_VOLUME: setGeneral,
  AIW_SET_USER_TRAINER_VOLUME: setGeneral,
  AIW_SET_INSTRUCTION_CARD: setGeneral,
  AIW_SET_IS_TEST_COLLECTION_ENABLED: setGeneral,
  AIW_SET_ANIMATION_CARD_OVERRIDE: setGeneral,
  AIW_SET_IS_ADJUST_WORKOUT_FLOW_ENABLED: setGeneral,
  AIW_SET_CHECKIN_REQUIRED_REPS: setGeneral,

  AIW_SET_VIDEO_PROGRESS_DATA: setEvents,
  AIW_SET_INTERRUPTED_VIDEO: setEvents,
  AIW_SET_BACKGROUND_VIDEO_LOADED: setEvents,
  AIW_SET_AUDIO_INTERRUPT_STATE: setEvents,
  AIW_SET_CALL_STATE: setEvents,
  AIW_SET_IS_INTERNET_REACHABLE: setEvents,
  AIW_SET_IS_PITCH_VALID: setEvents,
  AIW_SET_IS_SCREEN_TAPPED: setEvents,
  AIW_SET_IS_PERSON_IN_FRAME: setFrame,
  AIW_RESET_IS_PERSON_IN_FRAME: setFrame,

  AIW_SET_REPETITION_COUNT(state, { payload }) {
    const { repetitionCount: count, timestamp, exerciseId, exerciseTypeId } = payload;
    const { ame } = state.eventsState;
    // The entry starts without errors, so those of the repetition before don't carry over. It's
    // added even if the list already has the same count.
    const repetition = { count, timestamp, formErrors: {}, exerciseId, exerciseTypeId };
    const workoutReps = [...ame.workoutReps, repetition];
    return setEvents(state, { payload: { ame: { ...ame, workoutReps } } });
  },
  AIW_SET_FORM_ERRORS(state, { payload: { formErrors } }) {
    const { ame } = state.eventsState;
    const current = ame.workoutReps.at(-1);
    // Before the first repetition there's no entry to hold the errors, so they're dropped and the
    // same state object is returned.
    if (!current) return state;
    const workoutReps = [...ame.workoutReps.slice(0, -1), { ...current, formErrors }];
    return setEvents(state, { payload: { ame: { ...ame, workoutReps } } });
  },

  // Changes the playlist in the experience and the progress in the events. A handler of the
  // experience couldn't do both, as it doesn't see the events.
  AIW_SET_VIDEOS_IN_PLAYLIST(state, { payload: { videosInPlaylist } }) {
    const { interactiveState } = state.experienceState;
    const changed = {
      ...state,
      experienceState: {
        ...state.experienceState,
        interactiveState: { ...interactiveState, videosInPlaylist },
      },
    };
    // Only the first entries are compared. Going from [A] to [A, B] keeps the progress of A, while
    // going from [A, B] to [B] sets it to zeros. Two empty lists count as the same.
    const [before] = interactiveState.videosInPlaylist;
    const [now] = videosInPlaylist;
    // The time is compared too, as the playing clip gets a new entry when it's cut sooner.
    const isSame =
      before?.cuedAt === now?.cuedAt &&
      before?.catalogVideo.videoMediaId === now?.catalogVideo.videoMediaId;
    if (isSame) return changed;
    return setEvents(changed, { payload: { videoProgressData: NO_PROGRESS } });
  },

  AIW_SET_IS_FIRST_TIME_USER: setProfile,
  AIW_SET_SHOW_MIRRORING_GUIDE: setProfile,
  // The treatments are a nested record, so it's copied here to keep the other entries.
  AIW_SET_COHORTIX_TREATMENT(state, { payload: { cohortix, treatment } }) {
    const cohortixs = { ...state.profileState.cohortixs, [cohortix]: treatment };
    return setProfile(state, { payload: { cohortixs } });
  },
  AIW_RESET_PROFILE: (state) => ({ ...state, profileState: createAiwState().profileState }),

  AIW_UPDATE_IMAGE_ASSETS: (state, { payload: { images } }) =>
    setAssets(state, { payload: { images: merge(state.assets.images, images) } }),
  AIW_UPDATE_VIDEO_ASSETS: (state, { payload: { videos } }) =>
    setAssets(state, { payload: { videos: merge(state.assets.videos, videos) } }),
  AIW_UPDATE_CAPTIONS_ASSETS: (state, { payload: { captions } }) =>
    setAssets(state, { payload: { captions: merge(state.assets.captions, captions) } }),
  AIW_UPDATE_SOUND_ASSETS: (state, { payload: { sounds } }) =>
    setAssets(state, { payload: { sounds: merge(state.assets.sounds, sounds) } }),
  AIW_SET_VIDEO_COLLECTIONS: setAssets,
  AIW_SET_AUDIO_COLLECTION: setAssets,
  AIW_ADD_TO_REDUCED_VIDEO_COLLECTION(state, { payload: { catalogVideo } }) {
    const reducedVideoCollection = [...state.assets.reducedVideoCollection, catalogVideo];
    return setAssets(state, { payload: { reducedVideoCollection } });
  },

  AIW_SET_ALGO_METRICS: setDebug,
  AIW_SET_MOCK_CAM_VIDEOS: setDebug,
  AIW_SET_IS_MOCK_CAM_ENABLED: setDebug,
  AIW_SET_SHOW_DEBUG_TOGGLES: setDebug,
  AIW_SET_SHOW_DEBUG_MUSIC_VOLUME: setDebug,
  AIW_SET_SHOW_ALGORITHM_PERFORMANCE: setDebug,
  AIW_SET_USER_PREVIEW_MODE: setDebug,
  AIW_SET_MOCK_CAM_VIDEO_TYPE: setDebug,
  AIW_SET_FORCE_TFL_DELEGATE: setDebug,
  AIW_SET_DYNAMIC_WORKOUT_MAP: setDebug,
  AIW_SET_IS_SIMULATE_EVENTS_ENABLED: setDebug,
  AIW_SET_ORCHESTRATOR_START_DELTA: setDebug,
  AIW_SET_SHOW_VIDEO_MEDIA_ID: setDebug,
  AIW_SET_IS_FORM_REMINDER_CUES_ENABLED: setDebug,
  AIW_SET_SHOW_EXPERIENCE_INFO_OVERLAY: setDebug,
};

/**
 * Built when the module loads, unlike the slice below. The initial state given here isn't what a
 * workout starts from, as aiwReducer passes in state.experienceState each time.
 */
const ofExperience = createSliceReducer(createExperienceState(), experienceHandlers);

function makeSlice() {
  const initialState = createAiwState();
  return { initialState, reducer: createSliceReducer(initialState, handlers).reducer };
}

/** The slice is created when it's first used, as this asks the phone for its volume. */
let made: ReturnType<typeof makeSlice> | undefined;
/**
 * Later calls return the same object, so until the store has a state, aiwStateOf gives the same
 * reference each time.
 */
const getSlice = () => (made ??= makeSlice());

/**
 * Looks at the table of handlers itself, so the question doesn't create the slice. Object.hasOwn
 * ignores inherited names such as toString.
 */
export const shouldHandleAction = (action: DomainAction): boolean =>
  ofExperience.shouldHandleAction(action) || Object.hasOwn(handlers, action.type);

export function aiwReducer(slice: RAiwState | undefined, action: DomainAction): RAiwState {
  // Counts before a reducer is chosen, so an action that no handler knows is counted too.
  DomainStats.reducerStats.count(action.type);
  const { initialState, reducer } = getSlice();
  const state = slice ?? initialState;
  if (!ofExperience.shouldHandleAction(action)) return reducer(state, action);
  return { ...state, experienceState: ofExperience.reducer(state.experienceState, action) };
}

/** The camera workout's state in the store. Before the first action, it has its defaults. */
export const aiwStateOf = ({ aiwDomain }: RootDomainState): RAiwState =>
  aiwDomain ?? getSlice().initialState;

/**
 * Reads the store at the moment of the call, so a result that's kept doesn't follow later actions.
 */
export const getAiwState = (): RAiwState => aiwStateOf(getState());

export const isMockCamera = (): boolean => getAiwState().debugState.isMockCamEnabled;

/**
 * Declaration merging adds aiwDomain to the store's own interface. It has no effect at run time.
 */
declare module '#core/store' {
  interface DomainSlices {
    aiwDomain: RAiwState;
  }
}
