import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

/** A file of the artifact service. */
export interface ArvexArtifact {
  /** The names of all its cached files begin with it. */
  key: string;
  /** Of the usable file, with its dot. */
  fileExtension: string;
  filter: Readonly<Partial<Record<'build' | 'os' | 'version', readonly string[]>>>;
  /** It comes in an archive, which holds the usable file under that name. */
  compressed: boolean;
  compressedFileName?: string;
  /** Of this version, as the service names it. */
  identifier?: string;
}

export const ArvexArtifacts = {
  VIDEO_COLLECTION: {
    key: 'wai-video-collection',
    fileExtension: '.json',
    filter: { build: [] },
    compressed: true,
    compressedFileName: 'waiVideoCollection',
  },
  TEST_VIDEO_COLLECTION: {
    key: 'wai-video-collection',
    fileExtension: '.json',
    filter: { build: ['Test'] },
    compressed: true,
    compressedFileName: 'test_video_collection',
  },
  CONTENT_TESTING_PAGE_COLLECTION: {
    key: 'wai-video-assets',
    fileExtension: '.json',
    filter: { build: ['Debug'] },
    compressed: true,
    compressedFileName: 'waiVideoAssets',
  },
  AUDIO_COLLECTION: {
    key: 'wai-audio-collection',
    fileExtension: '.json',
    filter: { build: [] },
    compressed: false,
  },
} satisfies Record<string, ArvexArtifact>;

/** The models that the phone runs, as the service names them. */
export const AiwModelKey = {
  POSE_MSRA: 'pose-on-edge',
  REPS_COUNT: 'rep-count',
  FORM_GOOD_MORNING: 'form-good-morning',
  FORM_KNEELING_PUSHPUP: 'form-kneeling-pushup',
  FORM_PLANK_TO_DOWN_DOG: 'form-plank-to-down-dog',
  FORM_PUSHUPS: 'form-pushups',
  FORM_REVERSE_LUNGE: 'form-reverse-lunge',
  FORM_SIDE_LUNGE: 'form-side-lunge',
  FORM_SQUAT_THRUST: 'form-squat-thrust',
  FORM_SQUATS: 'form-squats',
  FORM_V_UP_SINGLE_ALTER_TOUCH: 'form-up-leg-alter',
  FORM_PLANK_WITH_ANKLE_TAPS: 'form-plank-ankle-taps',
  FORM_T_PUSH_UP: 'form-t-push-up',
  FORM_JUMP_SQUAT: 'form-jump-squat',
  FORM_REVERSE_LUNGE_WITH_ROTATION: 'form-reverse-lunge-rotat',
  FORM_SINGLE_LEG_DEADLIFT: 'form-single-leg-dl',
} as const;
export type AiwModelKey = (typeof AiwModelKey)[keyof typeof AiwModelKey];

/** The form of any other exercise isn't judged. */
export const ExerciseTypeIdToFormArvexKey: Readonly<Partial<Record<ExerciseTypeId, AiwModelKey>>> =
  {
    squat_front: AiwModelKey.FORM_SQUATS,
    squat_side: AiwModelKey.FORM_SQUATS,
    squat_thrust: AiwModelKey.FORM_SQUAT_THRUST,
    lateral_lunge_left: AiwModelKey.FORM_SIDE_LUNGE,
    lateral_lunge_right: AiwModelKey.FORM_SIDE_LUNGE,
    reverse_lunge: AiwModelKey.FORM_REVERSE_LUNGE,
    pushup: AiwModelKey.FORM_PUSHUPS,
    plank_to_down_dog: AiwModelKey.FORM_PLANK_TO_DOWN_DOG,
    good_morning: AiwModelKey.FORM_GOOD_MORNING,
    kneeling_pushup: AiwModelKey.FORM_KNEELING_PUSHPUP,
    alternating_v_up: AiwModelKey.FORM_V_UP_SINGLE_ALTER_TOUCH,
    t_push_up: AiwModelKey.FORM_T_PUSH_UP,
    reverse_lunge_with_rotation: AiwModelKey.FORM_REVERSE_LUNGE_WITH_ROTATION,
    jump_squat: AiwModelKey.FORM_JUMP_SQUAT,
    plank_with_ankle_taps: AiwModelKey.FORM_PLANK_WITH_ANKLE_TAPS,
    single_leg_deadlift_right: AiwModelKey.FORM_SINGLE_LEG_DEADLIFT,
    single_leg_deadlift_left: AiwModelKey.FORM_SINGLE_LEG_DEADLIFT,
  };
