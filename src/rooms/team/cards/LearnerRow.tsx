/*
 * Draws one pressable row for a person: a picture or a given mark, the name, an identifier and
 * whatever the caller adds below. The row keeps no state; the caller supplies the user and decides
 * what a press does. Texts and picture both come from the same partial record, so missing fields
 * have to be bridged here.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import type { Person } from '@/core/model/records/people';
import { getUserIdentifier, getUserName } from '@/core/model/user/profileFields';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface LearnerRowProps {
  readonly user: Partial<Person>;
  readonly onPress: () => void;
  /** In place of the picture. */
  readonly mark?: ReactNode;
  /** Under the name. */
  readonly children?: ReactNode;
}

/**
 * Exported, so that code outside of the row can match the size of the picture.
 */
export const LEARNER_PICTURE_SIZE = 44;

/** A learner in a list of the team. */
export const LearnerRow = ({ user, onPress, mark, children }: LearnerRowProps) => {
  const t = useTranslate();
  // The alias steps in only if the name is null or undefined. Both may be missing in a partial
  // record, and then the name line stays empty.
  const name = getUserName(user) ?? user.alias;
  // Shown below only if it differs from the name. A user whose alias serves as both would
  // otherwise read the same text twice.
  const identifier = getUserIdentifier(user);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {mark ?? (
        <ProfilePictureButton
          profile={user}
          size={LEARNER_PICTURE_SIZE}
          fallbackToAvatar
          disableAccessibility
        />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {identifier && identifier !== name ? (
          <Text numberOfLines={2} style={styles.identifier}>
            {t('global-user:team.users.identifier')} {identifier}
          </Text>
        ) : null}
        {children}
      </View>
      <CaretRightIcon size={18} color={Look.color.hint} />
    </Pressable>
  );
};

/**
 * The picture needs 44 + 2 × 10 padding + 1 border = 65, so the minimum of 72 decides the height
 * of a row with little text. More lines make it grow.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.softLine,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 3 },
  name: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  identifier: { ...Look.type.hint, color: Look.color.hint },
});
