// What the person has chosen to see of their scans.
export const MEASUREMENTS_VISIBILITY_KEY = 'isMeasurementVisible';
export const IMAGES_VISIBILITY_KEY = 'isImageVisible';
export const AVATAR_VISIBILITY_KEY = 'isAvatarVisible';
