// Conversions by the international definitions. Nothing is rounded here.
const METERS_PER_INCH = 0.0254;
const CENTIMETERS_PER_METER = 100;
const KILOGRAMS_PER_POUND = 0.45359237;

export const metersToInches = (meters: number): number => meters / METERS_PER_INCH;
export const inchesToMeters = (inches: number): number => inches * METERS_PER_INCH;

export const metersToCentimeters = (meters: number): number => meters * CENTIMETERS_PER_METER;
export const centimetersToMeters = (centimeters: number): number =>
  centimeters / CENTIMETERS_PER_METER;

export const kilogramsToPounds = (kilograms: number): number => kilograms / KILOGRAMS_PER_POUND;
export const poundsToKilograms = (pounds: number): number => pounds * KILOGRAMS_PER_POUND;
