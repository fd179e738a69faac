/*
 * Draws the rows of the user search: a plain one that is pressed as a whole, and one with a share
 * button. Both build on UserLine for the picture and the name. The share row tells its parent at
 * once and shows a short sending state of its own, while the parent decides through isShared
 * whether the person counts as shared.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Person } from '@/core/model/records/people';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ArrowBendUpRightIcon } from '@/design-system/icons/general/ArrowBendUpRightIcon';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface UserRowProps {
  readonly user: Person;
  readonly onPress: (user: Person) => void;
}

/**
 * Falls back to the alias when the user name is empty. The share button repeats this fallback, so
 * that its spoken label names the same person.
 */
const UserLine = ({ user, children }: { readonly user: Person; readonly children?: ReactNode }) => (
  <View style={styles.row}>
    <ProfilePictureButton profile={user} size={40} fallbackToAvatar disableAccessibility />
    <Text numberOfLines={2} style={styles.name}>
      {getUserName(user) || user.alias}
    </Text>
    {children}
  </View>
);

/** Somebody to choose. */
export const UserItem = ({ user, onPress }: UserRowProps) => (
  <Pressable role="button" onPress={() => onPress(user)}>
    <UserLine user={user} />
  </Pressable>
);

/**
 * In milliseconds. It measures only how long the label shows, not a request.
 */
const SENDING_TIME = 700;

interface ShareModalUserItemProps extends UserRowProps {
  readonly isShared: boolean;
}

/** Somebody to send something to. It is kept at once; the button only takes a moment to say so. */
export const ShareModalUserItem = ({ user, isShared, onPress }: ShareModalUserItemProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const [isSending, setIsSending] = useState(false);
  // Kept in a ref because the cleanup needs the latest timer, and changing it should not draw the
  // row again.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A row can leave the list while its timer runs, for instance when the search text changes.
  useEffect(() => () => clearTimeout(timer.current), []);

  const send = (): void => {
    setIsSending(true);
    // setTimeout hands its third argument to the callback, so this calls setIsSending(false) after
    // 700 ms.
    timer.current = setTimeout(setIsSending, SENDING_TIME, false);
    onPress(user);
  };
  // After a press isShared soon turns true, but for 700 ms the state stays 'share': the arrow
  // remains and the label says that sending is in progress. Then it becomes 'shared' with the
  // check mark. The button is disabled by isShared alone, so it is already locked during that
  // time.
  const state = isShared && !isSending ? 'shared' : 'share';
  return (
    <UserLine user={user}>
      <APPLabelButtonDWQ
        size="medium"
        variant={isShared ? 'secondary-default' : 'primary-default'}
        color={mainColor}
        LeadingIcon={state === 'shared' ? CheckIcon : ArrowBendUpRightIcon}
        label={t(`global-user:modal.shareState.${isSending ? 'shareInProgress' : state}`)}
        accessibilityLabel={`${t(`global-user:modal.shareState.${state}`)} ${getUserName(user) || user.alias}`}
        isDisabled={isShared}
        onPress={send}
      />
    </UserLine>
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, ...Look.type.text, color: Look.color.text },
});
