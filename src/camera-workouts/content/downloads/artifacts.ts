import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

/** A file in the artifact service. */
export interface ArvexArtifact {
  /** The artifact's key. The names of all its saved files begin with it. */
  key: string;
  /** The extension of the usable file, with the dot. */
  fileExtension: string;
  filter: Readonly<Partial<Record<'build' | 'os' | 'version', readonly string[]>>>;
  /** Whether the file is in an archive. It has that name there. */
  compressed: boolean;
  compressedFileName?: string;
  /** The version's identifier in the service. */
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

/** The phone's models, by their names in the service. */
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

/** The models that judge an exercise's form. Exercises without one aren't judged. */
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
