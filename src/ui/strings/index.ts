export { capitalizeOnlyFirstLetter } from './capitalizeOnlyFirstLetter';
export {
  createLocalizationHelper,
  type LocalizedText,
  type StringKeyOf,
} from './createLocalizationHelper';
export { describeFailure } from './describeFailure';
export { formatAccessible } from './formatAccessible';
export { inCapitals } from './inCapitals';
export { joinStrings } from './joinStrings';
export { appLocalization } from './tables/appLocalization';
export { bivoLocalization } from './tables/bivoLocalization';
export { commonStrings } from './tables/commonStrings';
export { missingData } from './tables/missingData';
export { platformLocalization } from './tables/platformLocalization';
export { formatDay } from './times/formatDay';
export { formatDuration } from './times/formatDuration';
export { formatPeriod } from './times/formatPeriod';
export { isoToFormattedDate } from './times/isoToFormattedDate';
export * from './units/conversions';
export * from './units/formatHeight';
export * from './units/formatWeight';
export { UnitTypeEnum } from './units/UnitTypeEnum';
