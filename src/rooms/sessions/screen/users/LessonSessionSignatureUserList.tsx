/*
 * Shows a session's registered people with the state of their signature, and opens a signing form
 * for one who hasn't signed. LessonSessionUserList does the listing; this code gives it a caption
 * with the counts and a renderAction that picks a check mark or a signature button. Pressing that
 * button stores the person as signer, which mounts the modal, and closing clears it. Counts and
 * check marks are derived from the session prop, so they change only when a new session comes in.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { getNbrOfSignatureNeeded, getSessionNumberOfSignatures } from '@/core/model/session/rules';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonSessionSignatureUserModal } from './LessonSessionSignatureUserModal';
import { LessonSessionUserList, type RegisteredUser } from './LessonSessionUserList';

interface LessonSessionSignatureUserListProps {
  readonly session: LessonSession;
  readonly lesson: DecoratedLesson;
  /**
   * Ends up above the white card and scrolls with the rows.
   */
  readonly header?: ReactNode;
}

/**
 * Shared start of the translation keys for the column titles. The signatures key also names the
 * check mark for screen readers, as the icon has no text.
 */
const LIST_HEADER = 'global-user:session.signature.list.header';

/** Who has signed. Whoever can't on their own device signs on the presenter's. */
export const LessonSessionSignatureUserList = ({
  session,
  lesson,
  header,
}: LessonSessionSignatureUserListProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Undefined means no modal. The person is kept as they were when the button was pressed, so a
  // session update doesn't change who the open form signs for.
  const [signer, setSigner] = useState<RegisteredUser>();
  // With 3 signatures of 10 needed, the caption shows 3 in the main colour, the translated word
  // between, then 10. The spaces sit inside template strings because JSX drops whitespace at line
  // breaks. The modal is mounted only while there is a signer, so opening it again after a close
  // starts with a fresh drawing state.
  return (
    <>
      <LessonSessionUserList
        session={session}
        header={header}
        caption={
          <>
            <Text role="status" style={styles.count}>
              {`${t('global-user:session.sessionList.headerSigningPeople')} `}
              <Text style={[styles.strong, { color: mainColor }]}>
                {getSessionNumberOfSignatures(session)}
              </Text>
              {` ${t('global-user:on')} `}
              <Text style={styles.strong}>{getNbrOfSignatureNeeded(session)}</Text>
            </Text>
            <View style={styles.titles}>
              <Text style={styles.title}>{t(`${LIST_HEADER}.participants`)}</Text>
              <Text style={styles.title}>{t(`${LIST_HEADER}.signatures`)}</Text>
            </View>
          </>
        }
        renderAction={(user) =>
          user.isSigned ? (
            <View accessible role="img" aria-label={t(`${LIST_HEADER}.signatures`)} style={styles.signed}>
              <CheckCircleIcon size={26} weight="fill" color={Look.color.success} />
            </View>
          ) : (
            <APPIconButtonDWQ
              size="medium"
              variant="secondary-danger"
              Icon={TvlSignatureIcon}
              accessibilityLabel={t('global-user:session.signature.modal.content.title', {
                userAlias: getUserDisplayName(user),
              })}
              onPress={() => setSigner(user)}
            />
          )
        }
      />
      {signer && (
        <LessonSessionSignatureUserModal
          session={session}
          lesson={lesson}
          user={signer}
          onClose={() => setSigner(undefined)}
        />
      )}
    </>
  );
};

/**
 * The nested numbers inherit size and colour from count, so strong has to add nothing but the
 * weight.
 */
const styles = StyleSheet.create({
  count: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  strong: { fontWeight: 'bold' },
  titles: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 12,
    paddingHorizontal: 16,
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  title: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  signed: { width: 50, alignItems: 'center' },
});
