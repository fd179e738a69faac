/*
 * Fills the column beside the home content with the progression card and, under it, a card of
 * shortcuts. Each shortcut depends on what the organisation allows and dispatches a navigation
 * thunk when pressed. Nothing is fetched or kept here: the configuration is read from the store.
 */
import { goToAiAssistant, goToMemorize, goToObjective } from '@/common/navigation/navigationThunks';
import { canUseAiAssistant, noSprintMemorize } from '@/core/context/configuration/memberConfig';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { TvlMemorizeIcon } from '@/design-system/icons/product/TvlMemorizeIcon';
import { TvlSprintIcon } from '@/design-system/icons/product/TvlSprintIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { ProgressionSidebarCard } from './ProgressionSidebarCard';
import { SidebarCard } from './SidebarCard';
import { SidebarShortcutButton } from './SidebarShortcutButton';

/** Beside "For me" in large windows: the learner, and practice at a press. */
export default function HomeContentSidebar() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // The setting is a negative one, hence the "!". It governs two shortcuts at once, the challenge
  // and memorize, which therefore come and go together.
  const canPractise = !useAppSelector(noSprintMemorize);
  const hasAssistant = useAppSelector(canUseAiAssistant);
  // The outer condition keeps an empty card from being drawn when nothing is allowed. The practice
  // check is made twice inside because the assistant stands between its two shortcuts: with
  // practice off and the assistant on, the card holds that one button.
  return (
    <>
      <ProgressionSidebarCard />
      {(canPractise || hasAssistant) && (
        <SidebarCard>
          {canPractise && (
            <SidebarShortcutButton
              title={t('global-user:challenge.title')}
              subtitle={t('global-user:challenge.subtitle')}
              Icon={TvlSprintIcon}
              onPress={() => dispatch(goToObjective())}
            />
          )}
          {hasAssistant && (
            <SidebarShortcutButton
              title={t('global-user:home.assistant')}
              subtitle={t('global-user:home.assistantDesc')}
              Icon={ChatsCircleIcon}
              onPress={() => dispatch(goToAiAssistant())}
            />
          )}
          {canPractise && (
            <SidebarShortcutButton
              title={t('global-user:memorize.title')}
              subtitle={t('global-user:memorize.subtitle')}
              Icon={TvlMemorizeIcon}
              onPress={() => dispatch(goToMemorize())}
            />
          )}
        </SidebarCard>
      )}
    </>
  );
}
