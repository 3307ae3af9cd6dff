import { useState } from 'react';

import { askForCameraPermission, useCameraPermissions } from '#camera-workouts/base';
import { isMockCamera } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { goToAppDetailsSettings } from '#native';

import { CameraPermissionCard } from './CameraPermissionCard';
import type { InstructionCardProps } from './InstructionCardProps';

/**
 * Asks for permission to use the camera. If it was refused, it can be granted in the phone's
 * settings.
 */
export function CameraCard({ onNext, onExit }: InstructionCardProps) {
  const isBlocked = useCameraPermissions().permissionStatus === 'blocked';
  const [isAsking, setIsAsking] = useState(false);

  async function ask() {
    setIsAsking(true);
    await askForCameraPermission();
    setIsAsking(false);
  }

  const texts = isBlocked
    ? {
        title: aiwLocalization('INSTRUCTIONS_CAMERA_BLOCKED_TITLE'),
        paragraph: aiwLocalization('INSTRUCTIONS_CAMERA_BLOCKED_BODY'),
        mainButtonTitle: aiwLocalization('OPEN_SETTINGS'),
      }
    : {
        title: aiwLocalization('INSTRUCTIONS_CAMERA_TITLE'),
        paragraph: aiwLocalization('INSTRUCTIONS_CAMERA_BODY'),
        mainButtonTitle: aiwLocalization('INSTRUCTIONS_CAMERA_BUTTON_ALLOW'),
      };

  return (
    <CameraPermissionCard
      {...texts}
      instructionCard="CAMERA"
      hideButtons={isAsking}
      onNext={() => (isBlocked ? goToAppDetailsSettings() : void ask())}
      // With a video in place of the camera, the permission isn't needed.
      skippable={isMockCamera()}
      onSkip={onNext}
      cancable
      onCancel={onExit}
      onExit={onExit}
    />
  );
}
