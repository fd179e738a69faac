/*
 * Lists the registered people of a session in one scrolling FlatList, drawn as a white card
 * beneath an optional header. The rows are worked out from the session at each render, and the
 * caller supplies through renderAction what stands inside a row. The card isn't a single view:
 * caption, rows or empty message, and footer are separate list parts that join up.
 */
import type { ReactNode } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { getLessonSessionRegisteredUsers } from '@/core/model/session/rules';
import { Ripple } from '@/design-system/ripple/Ripple';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { SCREEN_MAX_WIDTH } from '../SessionFooter';
import { BaseUserItem } from './BaseUserItem';

/**
 * Derived from the function that builds the rows, so a change there reaches renderAction and the
 * signing modal without a second declaration.
 */
export type RegisteredUser = ReturnType<typeof getLessonSessionRegisteredUsers>[number];

interface LessonSessionUserListProps {
  readonly session: LessonSession;
  /** Above the card. */
  readonly header?: ReactNode;
  /** In the card, above the people. */
  readonly caption?: ReactNode;
  /**
   * Called as a plain function while a row is rendered, not mounted as a component, so hooks
   * belong in the elements it returns.
   */
  readonly renderAction: (user: RegisteredUser) => ReactNode;
}

/**
 * Takes the place of the rows when nobody is registered. Its white background keeps the card
 * closed between caption and footer.
 */
const Nobody = () => {
  const t = useTranslate();
  return (
    <View style={styles.empty}>
      <Ripple size={200} color={Look.color.brand} />
      <Text style={styles.emptyText}>{t('global-user:session.userList.empty')}</Text>
    </View>
  );
};

/** Who is registered for a session. */
export const LessonSessionUserList = ({
  session,
  header,
  caption,
  renderAction,
}: LessonSessionUserListProps) => (
  <FlatList
    data={getLessonSessionRegisteredUsers(session)}
    keyExtractor={({ _id }, index) => _id ?? String(index)}
    renderItem={({ item }) => (
      <View style={styles.part}>
        <BaseUserItem user={item}>{renderAction(item)}</BaseUserItem>
      </View>
    )}
    ListHeaderComponent={
      <>
        {header}
        <View style={[styles.part, styles.top]}>{caption}</View>
      </>
    }
    ListEmptyComponent={Nobody}
    ListFooterComponent={<View style={[styles.part, styles.bottom]} />}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

/**
 * top rounds the upper corners, bottom the lower ones, and part gives the pieces the same white. A
 * gap on content would split the card between the rows.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { width: '100%', maxWidth: SCREEN_MAX_WIDTH, alignSelf: 'center', padding: 16 },
  part: { paddingHorizontal: 16, backgroundColor: 'white' },
  top: {
    marginTop: 16,
    paddingTop: 12,
    paddingBottom: 8,
    borderTopStartRadius: Look.corner.card,
    borderTopEndRadius: Look.corner.card,
  },
  bottom: {
    height: 16,
    borderBottomStartRadius: Look.corner.card,
    borderBottomEndRadius: Look.corner.card,
  },
  empty: { alignItems: 'center', gap: 12, padding: 16, backgroundColor: 'white' },
  emptyText: {
    maxWidth: 260,
    ...Look.type.text,
    fontWeight: '600',
    textAlign: 'center',
    color: Look.color.hint,
  },
});
