/** The id by which the voice assistant knows the device's lamp. */
export const endpointIdOf = (serialNumber: string) =>
  `chr1.entity.light.${serialNumber.toLowerCase()}`;
