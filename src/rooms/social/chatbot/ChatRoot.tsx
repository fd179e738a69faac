/*
 * Chooses between a web page, when a chatbot address is configured, and a chat built on the
 * discussion panel. In the second case the id of the open chat is state of `Chats`, which hands it
 * to the history list and to `Chat`; choosing an earlier talk or starting a new one replaces that
 * id. The id then decides which messages the panel reads and writes and which stream is added to
 * them.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { AnimatedSidePanel } from '@/common/page/AnimatedSidePanel';
import { MainScreenHeader } from '@/common/page/MainScreenHeader';
import { WebPage } from '@/common/page/WebPage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getChatbotUrl } from '@/core/context/configuration/memberConfig';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { getUserId } from '@/core/model/user/users';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { createObjectId } from '@/platform/identifiers/identifiers';
import { DiscussionPanel } from '../discussions/DiscussionPanel';
import { ChatHistory } from './ChatHistory';
import { selectStream } from './chats';

/**
 * `place` names one chat by its `contextId`, while `room` leaves the `_id` out and so is the same
 * for all chats of this user. Both carry the user's own id as receiver, which is also what
 * `selectChats` filters on.
 */
const Chat = ({ userId, contextId }: { readonly userId: Id; readonly contextId: Id }) => {
  const t = useTranslate();
  // Undefined unless the text being written belongs to this very chat, so an answer to another
  // chat does not show up here.
  const stream = useAppSelector((state) => selectStream(state, contextId));
  return (
    <DiscussionPanel
      place={{ _receiverId: userId, context: { type: 'chatbot', _id: contextId } }}
      room={{ _receiverId: userId, context: { type: 'chatbot' } }}
      isConversation
      stream={stream}
      placeholder={t('global-user:chat.conversationInputPlaceholders.generic')}
    />
  );
};

const Chats = ({ userId }: { readonly userId: Id }) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // The function itself is passed, so React calls it for the initial state alone;
  // `createObjectId()` would make a fresh id at each render and drop it. The screen thus opens on
  // a new chat, which joins the history once a message is stored under its id.
  const [contextId, setContextId] = useState(createObjectId);
  const [isHistoryOpen, setIsHistoryOpen] = useState(false);
  // Serves for an earlier chat and for a new one. On a large screen the history is not drawn from
  // the flag, so clearing it changes nothing there.
  const open = (chosen: Id): void => {
    setContextId(chosen);
    setIsHistoryOpen(false);
  };
  const history = (
    <ChatHistory currentId={contextId} onSelect={open} onNewChat={() => open(createObjectId())} />
  );
  const title = t('global-user:chatBot.chatHistory');
  // `Chat` is keyed by `contextId`, so another chat mounts a new panel. Without the key, the state
  // of the last chat, such as its scroll position, would be carried over.
  return (
    <View style={isLarge ? styles.row : styles.page}>
      {isLarge ? (
        <View style={styles.side}>{history}</View>
      ) : (
        <>
          <APPLabelButtonDWQ
            size="small"
            variant="ghost-default"
            color={mainColor}
            LeadingIcon={ClockIcon}
            label={title}
            onPress={() => setIsHistoryOpen(true)}
            containerStyle={styles.historyButton}
          />
          <AnimatedSidePanel isVisible={isHistoryOpen} onClose={() => setIsHistoryOpen(false)}>
            {history}
          </AnimatedSidePanel>
        </>
      )}
      <View style={styles.page}>
        <Chat key={contextId} userId={userId} contextId={contextId} />
      </View>
    </View>
  );
};

/** The organisation's assistant: a web page of its own, or a talk in the app. */
export default function ChatRoot() {
  const t = useTranslate();
  const navigation = useNavigation();
  // Without a user id there is nobody to address a chat to, and only the header is drawn, unless
  // an address is configured.
  const userId = useAppSelector(getUserId);
  // An address of blanks trims to an empty text, which counts as none, so the chat in the app is
  // shown.
  const address = useAppSelector(getChatbotUrl)?.trim();
  const title = t('global-user:menu-bar.header.chatBot');
  return (
    <View style={styles.page}>
      <MainScreenHeader title={title} showMenuButton={isDrawerRoute({ routeName: 'ChatBot', navigation })} />
      {address ? (
        <WebPage uri={address} title={title} style={styles.frame} />
      ) : (
        userId && <Chats userId={userId} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  row: { flex: 1, flexDirection: 'row', backgroundColor: 'white' },
  side: { width: 300, borderEndWidth: 1, borderEndColor: Look.color.line },
  historyButton: { alignSelf: 'flex-end', marginEnd: 10 },
  frame: { flex: 1, width: '100%', height: '100%' },
});
