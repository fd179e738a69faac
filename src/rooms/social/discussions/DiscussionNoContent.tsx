/*
 * Picks the translation key for a conversation or for other discussions, and reads both the title
 * and the text under it.
 */
import { ListMessage } from '@/common/page/messages/ListMessage';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';

/** Invites to be the first. */
export const DiscussionNoContent = ({ isConversation = false }: { readonly isConversation?: boolean }) => {
  const t = useTranslate();
  const key = `global-user:chat.${isConversation ? 'noContentConversation' : 'noContent'}`;
  return <ListMessage Icon={ChatsCircleIcon} title={t(`${key}.title`)} text={t(`${key}.text`)} />;
};
