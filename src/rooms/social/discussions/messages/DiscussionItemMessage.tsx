/*
 * Lays out one message of a discussion or conversation, with a header, a body and an optional link
 * to translate it. Flags on the message decide what is drawn, above all whether the assistant
 * wrote it, and useMessageActions supplies what the presses do. The header holds the author, the
 * age or a spinner, and the menu. The body goes to IsThinking while the assistant is at work and
 * to MessageBody otherwise.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Message } from '@/core/model/discussion/discussionSelectors';
import { getSentAt } from '@/core/model/discussion/entries';
import { getUserAlias, getUserDisplayName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Tag } from '@/design-system/earlier/Tag';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { IsThinking } from './IsThinking';
import { MessageBody } from './MessageBody';
import { MessageMenu } from './MessageMenu';
import { useMessageActions } from './useMessageActions';

interface DiscussionItemMessageProps {
  readonly discussion: Message;
  /** The answer that the one who asked has chosen. */
  readonly showCheckedIcon?: boolean;
  /** A talk between two: the own messages stand on the other side. */
  readonly isConversation?: boolean;
  /**
   * True isn't enough to offer reporting: it is withheld in a conversation and for the assistant's
   * messages whatever is given here.
   */
  readonly canReport?: boolean;
  /**
   * Receives the text of an offered answer that is pressed. Without it MessageBody still draws
   * those buttons, but disabled.
   */
  readonly onAnswer?: (text: string) => void;
}

/** One message: who wrote it and when, its text, and what can be done with it. */
export const DiscussionItemMessage = ({
  discussion,
  showCheckedIcon = false,
  isConversation = false,
  canReport = true,
  onAnswer,
}: DiscussionItemMessageProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Built for the assistant's messages as well; the markup below decides which actions are
  // offered. openProfile is undefined when profile pages are off or the author has no id, and
  // picture and name then lead nowhere.
  const actions = useMessageActions(discussion);
  // toCreate and translationInProgress each put a spinner where the age would stand.
  // translationEnabled has two effects: it shows the link to translate, and it passes the
  // message's language on to the body.
  const { user, body, isMyDiscussion, toCreate, translationInProgress, translationEnabled } = discussion;
  // Decides much at once: the name is a translated one, the picture and the author tag are left
  // out, the name can't be pressed, and the menu offers neither removing nor reporting. It also
  // sets isTrusted, on which MessageBody bases the rule for pictures.
  const isAssistant = discussion.userConversationRole === 'assistant';
  // Uses || and not ??, so that an empty alias falls through to the display name too.
  const name = isAssistant
    ? t('global-user:menu-bar.header.chatBot')
    : getUserAlias(user) || getUserDisplayName(user);
  // Needs all three conditions. The reader's own message in a conversation moves to the end side;
  // the same message in a discussion keeps the plain full layout, and so does one from the
  // assistant keep to the start side.
  const isOwnSide = isConversation && isMyDiscussion && !isAssistant;
  // Later styles win in this array, so ownBubble must come after bubble to replace its alignSelf,
  // and after message to replace its background.
  return (
    <View
      role="article"
      aria-label={name}
      style={[styles.message, isConversation && styles.bubble, isOwnSide && styles.ownBubble]}
    >
      <View style={styles.header}>
        {!isAssistant && (
          <ProfilePictureButton
            profile={user}
            size={28}
            fallbackToAvatar
            goToProfileOnPress={Boolean(actions.openProfile)}
            onPress={actions.openProfile}
            disableAccessibility
          />
        )}
        <View style={styles.names}>
          <Pressable
            role={actions.openProfile && !isAssistant ? 'link' : undefined}
            disabled={!actions.openProfile || isAssistant}
            hitSlop={8}
            onPress={actions.openProfile}
            style={styles.name}
          >
            <Text numberOfLines={1} style={styles.nameText}>
              {name}
            </Text>
          </Pressable>
          {user?.isAuthor && !isAssistant && (
            <Tag size="small" variant="secondary" color={mainColor ?? Look.color.hint}>
              {t('global-user:chat.author')}
            </Tag>
          )}
          {showCheckedIcon && <CheckCircleIcon size={18} color={Look.color.success} weight="fill" />}
          {toCreate || translationInProgress ? (
            <ActivityIndicator size={14} color={mainColor} aria-label={t('global-user:comment.sending')} />
          ) : (
            <Text style={styles.age}>{dayjs(getSentAt(discussion)).fromNow(true)}</Text>
          )}
        </View>
        <MessageMenu
          isOwn={isMyDiscussion && !isAssistant}
          onCopy={actions.copy}
          onRemove={actions.remove}
          onReport={canReport && !isConversation && !isAssistant ? actions.report : undefined}
        />
      </View>
      {discussion.isThinking ? (
        <IsThinking thinkingText={body} />
      ) : (
        <MessageBody
          body={body}
          lang={translationEnabled ? discussion.lang : undefined}
          isTrusted={isAssistant}
          onAnswer={onAnswer}
        />
      )}
      {translationEnabled && (
        <Pressable role="button" hitSlop={12} onPress={actions.translate} style={styles.translate}>
          <Text style={[styles.translateText, { color: mainColor }]}>{t('global-user:translate')}</Text>
        </Pressable>
      )}
    </View>
  );
};

/**
 * A bubble takes 85% of its parent up to 500: in a parent 400 wide it gets 340, in one 800 wide
 * the 680 are cut to 500. Under a long name the age keeps its width, as the name shrinks and the
 * age doesn't.
 */
const styles = StyleSheet.create({
  message: { gap: 6, padding: 12, borderRadius: Look.corner.field, backgroundColor: Look.color.page },
  bubble: { alignSelf: 'flex-start', width: '85%', maxWidth: 500 },
  ownBubble: { alignSelf: 'flex-end', backgroundColor: Look.color.softLine },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  nameText: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  age: { flexShrink: 0, ...Look.type.fact, color: Look.color.hint },
  translate: { alignSelf: 'flex-start' },
  translateText: { ...Look.type.fact, fontWeight: '600', textDecorationLine: 'underline' },
});
