import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { DEFAULT_SETTING_ICON_SIZE } from '#identity/privacy-common';
import { disableAccessibilityForTesting } from '#ui/base';
import { RivuzeToggleSwitch } from '#ui/buttons';
import { DeleteIcon } from '#ui/icons';
import { RowLine } from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectComponentForMireoLite,
} from '#ui/tokens';

import type { PrivacySettingKey } from '../actions';

interface LearnMoreLink {
  text: string;
  onLinkPressed: () => void;
}

interface RowProps {
  displayName: string;
  description: string;
  additionalDescription?: string;
  learnMoreLink?: LearnMoreLink;
}

export function PrivacyLink({ text, onLinkPressed }: LearnMoreLink) {
  return (
    <View style={styles.link}>
      <RivuzeLinkButton type="primary" size="small" text={text} onPress={onLinkPressed} />
    </View>
  );
}

function PrivacySettingControlRow({ control, ...row }: RowProps & { control?: ReactNode }) {
  return (
    <>
      <View style={styles.row}>
        <View style={styles.texts}>
          <RivuzeText style={rivuzeFontsV2.medium}>{row.displayName}</RivuzeText>
          <RivuzeText style={styles.description}>{row.description}</RivuzeText>
          {!!row.additionalDescription && (
            <RivuzeText style={styles.description}>{row.additionalDescription}</RivuzeText>
          )}
          {row.learnMoreLink && <PrivacyLink {...row.learnMoreLink} />}
        </View>
        {control}
      </View>
      {selectComponentForMireoLite(null, <RowLine />)}
    </>
  );
}

export function PrivacySettingGeneralRow(row: RowProps) {
  return <PrivacySettingControlRow {...row} />;
}

interface ToggleRowProps extends RowProps {
  name: PrivacySettingKey;
  value: boolean;
  isUpdating: boolean;
  /** Saves the setting. The switch waits for this, and then shows `value` again. */
  onSettingValueChange: (name: PrivacySettingKey, value: boolean) => Promise<unknown>;
}

export function PrivacySettingToggleRow(props: ToggleRowProps) {
  const { name, value, isUpdating, onSettingValueChange, ...row } = props;
  const control = (
    <RivuzeToggleSwitch
      allowForceUpdates
      value={value}
      loading={isUpdating}
      beforeValueChange={(wish) => onSettingValueChange(name, wish).then(() => true)}
      accessibilityLabel={row.displayName}
      testID={name}
    />
  );
  return <PrivacySettingControlRow {...row} control={control} />;
}

interface DeleteRowProps extends RowProps {
  name: string;
  onDelete: () => void;
}

export function PrivacySettingDeleteRow({ name, onDelete, ...row }: DeleteRowProps) {
  const control = (
    <Pressable
      {...disableAccessibilityForTesting()}
      role="button"
      aria-label={row.displayName}
      testID={name}
      onPress={() => onDelete()}
      style={({ pressed }) => [styles.delete, pressed && styles.pressed]}
    >
      <DeleteIcon
        width={DEFAULT_SETTING_ICON_SIZE}
        height={DEFAULT_SETTING_ICON_SIZE}
        color={rivuzeColorsV2.core600}
      />
    </Pressable>
  );
  return <PrivacySettingControlRow {...row} control={control} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  texts: { flex: 1, gap: rivuzeSpacing.micro },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  link: { alignSelf: 'flex-start', marginTop: rivuzeSpacing.small },
  delete: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
    // This aligns the icon's right edge with the switches.
    marginRight: (DEFAULT_SETTING_ICON_SIZE - minTouchSize) / 2,
    borderRadius: minTouchSize / 2,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
});
