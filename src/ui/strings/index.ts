export { capitalizeOnlyFirstLetter } from './capitalizeOnlyFirstLetter';
export {
  createLocalizationHelper,
  type LocalizedText,
  type StringKeyOf,
} from './createLocalizationHelper';
export { describeFailure } from './describeFailure';
export { formatAccessible } from './formatAccessible';
export { isoToFormattedDate } from './isoToFormattedDate';
export { appLocalization } from './tables/appLocalization';
export { bivoLocalization } from './tables/bivoLocalization';
export { commonStrings } from './tables/commonStrings';
export { missingData } from './tables/missingData';
export { platformLocalization } from './tables/platformLocalization';
export * from './units/conversions';
export * from './units/formatHeight';
export * from './units/formatWeight';
export { UnitTypeEnum } from './units/UnitTypeEnum';
