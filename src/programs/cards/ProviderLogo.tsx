import { LabImage } from '#programs/base';

const DEFAULT_SIZE = 54;

interface ProviderLogoProps {
  imageSrc?: string;
  imageSize?: number;
}

export const ProviderLogo = ({ imageSrc, imageSize }: ProviderLogoProps) => (
  <LabImage
    src={imageSrc}
    width={imageSize || DEFAULT_SIZE}
    height={imageSize || DEFAULT_SIZE}
    testID="provider-logo"
  />
);
