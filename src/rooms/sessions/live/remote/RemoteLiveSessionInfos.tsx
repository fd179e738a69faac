/*
 * Draws a box with the session's access code, if it has one, above the number of its users. Both
 * are read from the session on each render, so a new session object is all it takes to bring them
 * up to date.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { getSessionCodeByType } from '@/core/model/session/codes';
import { LockOpenIcon } from '@/design-system/icons/general/LockOpenIcon';
import { UserIcon } from '@/design-system/icons/general/UserIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

const INK = Look.color.text;

interface RemoteLiveSessionInfosProps {
  readonly session: LessonSession;
  /**
   * Applied after the box's own style, so the caller wins: the drawer adds margins and round
   * corners, the sidebar a line below.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** How to get in, and how many did. */
export const RemoteLiveSessionInfos = ({ session, style }: RemoteLiveSessionInfosProps) => {
  const t = useTranslate();
  // Without a code its whole row is left out. The user count stays, and reads 0 as long as the
  // session has no resultData.
  const code = getSessionCodeByType(session, 'access');
  return (
    <View style={[styles.box, style]}>
      {code && (
        <View style={styles.row}>
          <LockOpenIcon size={18} color={INK} />
          <Text selectable style={styles.text}>
            {t('global-user:liveCodeLabel')}: <Text style={styles.strong}>{code.toUpperCase()}</Text>
          </Text>
        </View>
      )}
      <View style={styles.row}>
        <UserIcon size={18} color={INK} />
        <Text style={styles.text}>
          {t('global-user:liveConnectedUserNumber')}:{' '}
          <Text style={styles.strong}>{session.resultData?.users ?? 0}</Text>
        </Text>
      </View>
    </View>
  );
};

/**
 * The texts may shrink, so that a long translation wraps beside its icon instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  box: { gap: 8, padding: 16, backgroundColor: Look.color.softLine },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1, ...Look.type.text, color: INK },
  strong: { fontWeight: 'bold' },
});
