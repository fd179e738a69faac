/*
 * Draws one row of the notification history. Title and body are turned into plain text once, then
 * serve both the visible texts and the spoken label. A press on the row hands the whole
 * notification back to the parent, which decides what to open. Rows about a comment also carry a
 * bell that stands beside the pressable part, not inside it, so that the two presses stay apart.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getPlainText } from '@/common/content/rich-text/plainText';
import type { Design } from '@/core/model/records/organisation';
import type { NotificationHistoryItem } from '@/core/model/records/social';
import { alpha } from '@/design-system/design/colorRules';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { DiscussionToggleWatcherBtn } from './DiscussionToggleWatcherBtn';
import { getNotificationIcon, isAboutComment } from './notificationKinds';

interface NotificationItemProps {
  readonly notif: NotificationHistoryItem;
  readonly design: Design;
  readonly onPress: (notif: NotificationHistoryItem) => void;
}

export const NotificationItem = ({ notif, design: { mainColor }, onPress }: NotificationItemProps) => {
  const language = useLanguage();
  const Icon = getNotificationIcon(notif);
  const title = getPlainText(notif.title);
  const body = getPlainText(notif.body);
  // Without a creation date this is an empty string, which the label filters out. A row with only
  // the title 'A' is thus read as 'A', with no stray full stops around it.
  const date = notif.creationDate ? dayjs(notif.creationDate).locale(language).format('L | LT') : '';
  // Stays undefined for other kinds, and for a comment that came without its discussion's id.
  // Either way the row has no bell.
  const discussionId = isAboutComment(notif) ? notif.data?._discussionId : undefined;
  return (
    <View style={[styles.row, notif.seen ? styles.read : { backgroundColor: alpha(mainColor, 0.1) }]}>
      <Pressable
        role="button"
        aria-label={[date, title, body].filter(Boolean).join('. ')}
        onPress={() => onPress(notif)}
        style={({ pressed }) => [styles.content, pressed && styles.pressed]}
      >
        <View style={[styles.icon, { backgroundColor: alpha(mainColor, notif.seen ? 0.06 : 0.12) }]}>
          <Icon size={22} color={mainColor} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.date}>{date}</Text>
          <Text numberOfLines={2} style={[styles.title, { color: mainColor }]}>
            {title}
          </Text>
          {body ? <Text style={styles.body}>{body}</Text> : null}
        </View>
      </Pressable>
      {discussionId && <DiscussionToggleWatcherBtn discussionId={discussionId} title={title} />}
    </View>
  );
};

/**
 * The content takes the width that the bell leaves over. Seen rows are parted by a line, while
 * unseen ones stand out by a tint of the main colour.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  read: { borderTopWidth: 1, borderTopColor: Look.color.softLine },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  icon: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  texts: { flex: 1, gap: 2 },
  date: { ...Look.type.fact, color: Look.color.hint },
  title: { ...Look.type.text, fontWeight: 'bold' },
  body: { ...Look.type.hint, color: Look.color.text },
});
