import type { FeatureDefinition } from '#platform/configuration';

export const educationTipsVideosFGSFeature: FeatureDefinition = {
  featureName: 'EducationTipsVideoForOrvelVistel',
};

export const textMessagesEducationCardFGSFeature: FeatureDefinition = {
  featureName: 'AccessoryTextMessagesCard',
};
