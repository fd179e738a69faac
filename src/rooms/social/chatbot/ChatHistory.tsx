/*
 * Draws a column with a button for a new chat, a heading, and either a scrollable list of chats or
 * a line that says there are none. The chats come from the store through `selectChats`, already
 * sorted, while the open chat and the handlers come from the parent. A press on a row only reports
 * its `contextId`; the highlight moves when the parent passes that id back as `currentId`.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getPlainText } from '@/common/content/rich-text/plainText';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { selectChats } from './chats';

interface ChatHistoryProps {
  /**
   * Compared with the `contextId` of each row. A chat that has just begun has no stored messages,
   * so its id matches none and no row is highlighted.
   */
  readonly currentId: Id;
  readonly onSelect: (contextId: Id) => void;
  /**
   * Gets no id: the caller makes the one for the new chat.
   */
  readonly onNewChat: () => void;
}

/** The earlier talks with the assistant, and the way to a new one. */
export const ChatHistory = ({ currentId, onSelect, onNewChat }: ChatHistoryProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const chats = useAppSelector(selectChats);
  return (
    <View style={styles.column}>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        LeadingIcon={PencilSimpleIcon}
        label={t('global-user:chatBot.newChat')}
        onPress={onNewChat}
        style={styles.fullWidth}
      />
      <Text role="heading" aria-level={2} style={styles.heading}>
        {t('global-user:chatBot.chatHistory')}
      </Text>
      {chats.length ? (
        <ScrollView contentContainerStyle={styles.chats}>
          {chats.map(({ contextId, title }) => {
            // Sets `aria-current` as well as the colours. Background and title change together,
            // since `mainColorText` is the ink that goes with `mainColor`.
            const isCurrent = contextId === currentId;
            return (
              <Pressable
                key={contextId}
                role="button"
                aria-current={isCurrent}
                onPress={() => onSelect(contextId)}
                style={({ pressed }) => [
                  styles.chat,
                  isCurrent && { backgroundColor: mainColor },
                  pressed && styles.pressed,
                ]}
              >
                <Text numberOfLines={2} style={[styles.title, isCurrent && { color: mainColorText }]}>
                  {getPlainText(title)}
                </Text>
              </Pressable>
            );
          })}
        </ScrollView>
      ) : (
        <Text style={styles.none}>{t('global-user:chatBot.noChats')}</Text>
      )}
    </View>
  );
};

/**
 * `minHeight` keeps a row at 44 even if its title is empty, which `selectChats` allows; a title of
 * two lines may make it taller.
 */
const styles = StyleSheet.create({
  column: { flex: 1, padding: 16, gap: 14 },
  fullWidth: { width: '100%' },
  heading: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  chats: { gap: 6 },
  chat: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: Look.corner.field,
  },
  pressed: { opacity: 0.6 },
  title: { ...Look.type.text, color: Look.color.text },
  none: { ...Look.type.text, color: Look.color.hint },
});
