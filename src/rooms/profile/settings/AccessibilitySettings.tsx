/*
 * Shows the accessibility card of the settings: switches for high contrast and for audio
 * description in videos, a tag with the declared level of conformity, and a link to the
 * accessibility page where one is configured. The switches take their position from the user in
 * the store and send changes through `useUserChange`; tag and link depend on the selected design's
 * configuration.
 */
import { getAccessibilityURl, getSelectedConfig } from '@/core/context/design/designSelectors';
import { linkPressed } from '@/core/context/linkActions';
import {
  toggleHighContrastMode,
  toggleVideoAudioDescriptionMode,
} from '@/core/learner-api/profile/userSettings';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { LinkItem } from './LinkItem';
import { SettingSwitch } from './SettingSwitch';
import { SettingsCard } from './SettingsCard';
import { useUserChange } from './useUserChange';

/**
 * Turns a percentage into the last part of a translation key. Only exactly 100 is fully compliant:
 * 99 and 50 give 'partiallyCompliant', 49 gives 'notCompliant'. A missing level counts as 0 and so
 * also reads as not compliant.
 */
const getConformity = (level = 0): string => {
  if (level === 100) return 'fullyCompliant';
  return level >= 50 ? 'partiallyCompliant' : 'notCompliant';
};

export const AccessibilitySettings = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const change = useUserChange();
  // The whole user is needed, as the toggle requests are built from it and not from a new value
  // given by the switch. A setting that is absent shows as off.
  const user = useAppSelector(({ userProfile }) => userProfile);
  const url = useAppSelector(getAccessibilityURl);
  const level = useAppSelector((state) => getSelectedConfig(state)?.accessibilityComplianceLevel);
  return (
    <SettingsCard title={t('global-user:accessibilitySettings.title')}>
      <SettingSwitch
        label={t('global-user:accessibilitySettings.highContrastColorToggle')}
        accessibilityLabel={t('global-user:accessibilityLabel.settings.highContrastSwitch')}
        isOn={Boolean(user.highContrastMode)}
        onChange={() => change(toggleHighContrastMode(user))}
      />
      <SettingSwitch
        label={t('global-user:accessibilitySettings.videoAudioDescriptionToggle')}
        accessibilityLabel={t('global-user:accessibilityLabel.settings.videoAudioDescriptionSwitch')}
        isOn={Boolean(user.accessibilitySettings?.videoAudioDescriptionMode)}
        onChange={() => change(toggleVideoAudioDescriptionMode(user))}
      />
      <TagItem
        size="small"
        variant="secondary-neutral"
        label={t(`global-user:accessibility.levelOfConformity.${getConformity(level)}`)}
        style={{ alignSelf: 'flex-start' }}
      />
      {url ? (
        <LinkItem
          text={t('global-user:parameters.accessibilityLabel')}
          Icon={ArrowSquareOutIcon}
          onPress={() => dispatch(linkPressed(url))}
        />
      ) : null}
    </SettingsCard>
  );
};
