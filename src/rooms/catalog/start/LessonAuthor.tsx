/*
 * Shows who made a lesson as one pressable line: the first author's picture, followed by the names
 * of all authors. With a single author a press leads to the profile; with several it opens a
 * dialog that lists them, and a row there leads on to the profile. `AuthorLine` draws both the
 * line on the page and the rows of the dialog. Whether profiles can be opened is read once from
 * the store and holds for both places.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { useLessonAuthors } from '@/common/cards/lessons/useLessonAuthors';
import { ChooserDialog } from '@/common/dialogs/choosers/ChooserDialog';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getScoreboardUserImageUrl } from '@/common/people/ranking/scoreSelectors';
import { areProfilePagesEnabled } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { Person } from '@/core/model/records/people';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface AuthorLineProps {
  /** Whose picture stands before the names. */
  readonly author: Person;
  /**
   * Replaces the author's own alias, for a line that stands for several people.
   */
  readonly names?: string;
  /**
   * Read out instead of the visible names. Left out in the dialog's rows.
   */
  readonly label?: string;
  /** Absent: there is nowhere to go. */
  readonly onPress?: () => void;
}

/**
 * Without `onPress` the line is plain text: it is disabled and has no button role, so it isn't
 * announced as something to press.
 */
const AuthorLine = ({ author, names = author.alias, label, onPress }: AuthorLineProps) => (
  <Pressable
    role={onPress && 'button'}
    aria-label={label}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.line, pressed && styles.pressed]}
  >
    <ProfilePictureButton
      profile={author}
      imageUrl={getScoreboardUserImageUrl(author)}
      size={24}
      fallbackToAvatar
      disableAccessibility
    />
    <Text numberOfLines={1} style={styles.name}>
      {names}
    </Text>
  </Pressable>
);

/** Who made a lesson, with the way to their profile. Several are listed on a press. */
export const LessonAuthor = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const canOpenProfiles = useAppSelector(areProfilePagesEnabled);
  const authors = useLessonAuthors(lesson);
  const [isListed, setIsListed] = useState(false);
  // Undefined when the list is empty; then there is no line at all. The check stands below the
  // hooks, which have to run on every render.
  const [first] = authors;
  if (!first) return null;

  // Aliases `Ana` and `Ben` give `Ana, Ben`. The text is cut to one line on screen, but the
  // accessibility label keeps it whole.
  const names = authors.map(({ alias }) => alias).join(', ');
  const openProfile = ({ _id: profileId }: Person): void => {
    dispatch(pushUserProfilePage({ profileId }));
  };
  // Matters for a single author. Two or more open the list even where profile pages are switched
  // off; its rows then can't be pressed, but the full names can be read.
  const openFirst = canOpenProfiles ? () => openProfile(first) : undefined;
  return (
    <>
      <AuthorLine
        author={first}
        names={names}
        label={`${t('global-user:lessonStart.lessonInfo.authors')}: ${names}`}
        onPress={authors.length > 1 ? () => setIsListed(true) : openFirst}
      />
      {isListed && (
        <GlobalPortal>
          <ChooserDialog
            title={t('global-user:modal.lessonAuthors.title', { nb: authors.length })}
            items={authors}
            getKey={({ _id }) => _id}
            getLabel={({ alias }) => alias}
            onClose={() => setIsListed(false)}
            renderRow={(author, choose) => (
              <AuthorLine
                author={author}
                onPress={
                  canOpenProfiles
                    ? () =>
                        choose(() => {
                          // The dialog is rendered as long as `isListed` is true, so it has to be
                          // cleared here. Pushing the profile page doesn't do that.
                          setIsListed(false);
                          openProfile(author);
                        })
                    : undefined
                }
              />
            )}
          />
        </GlobalPortal>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  line: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  name: { flexShrink: 1, ...Look.type.hint, fontWeight: '600', color: Look.color.text },
});
