/*
 * Lists people with the reaction each of them gave, under a header that the caller supplies. The
 * same content, a spinner while loading and otherwise the header with a list of rows, goes into
 * one of two containers chosen by screen size. Pressing a row calls the caller's onClose and then
 * opens that person's profile page, if such pages are enabled. The panel keeps no state of its
 * own, so filtering, loading and closing are up to the caller.
 */
import type { ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { areProfilePagesEnabled, getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { Person } from '@/core/model/records/people';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { getReactionLook } from './reactionLooks';

interface UserReaction {
  /**
   * May be an empty string: the list then keys the row by its position instead.
   */
  readonly userId: Id;
  readonly label: string;
  /**
   * A plain string and not a closed set: a type without a look still gets its row, only without
   * the coloured mark.
   */
  readonly type: string;
  readonly user?: Person;
}

interface ReactionsPanelProps {
  readonly usersReactions: readonly UserReaction[];
  readonly header: ReactNode;
  readonly isLoading?: boolean;
  readonly onClose: () => void;
}

/**
 * The row style and getItemLayout both use it and have to agree: the list works out offsets
 * without measuring, so the row at index 5 is taken to start at 300. Names are therefore held to
 * one line.
 */
const ROW_HEIGHT = 60;

const Row = ({ reaction, onLeave }: { readonly reaction: UserReaction; readonly onLeave: () => void }) => {
  const dispatch = useAppDispatch();
  // Without profile pages the row stays readable, but it loses its link role and can't be pressed.
  const canOpen = useAppSelector(areProfilePagesEnabled);
  const look = getReactionLook(reaction.type);
  return (
    <Pressable
      role={canOpen ? 'link' : undefined}
      disabled={!canOpen}
      onPress={() => {
        // Closing comes first, so that the panel isn't left open over the profile page.
        onLeave();
        dispatch(pushUserProfilePage({ profileId: reaction.userId }));
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <ProfilePictureButton profile={reaction.user} size={40} fallbackToAvatar disableAccessibility />
        {look && (
          <View style={[styles.mark, { backgroundColor: look.color }]}>
            <look.Icon size={10} color="white" weight="fill" />
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {reaction.label}
      </Text>
    </Pressable>
  );
};

/** The people who reacted: in a dialog on large screens, in a sheet on phones. */
export const ReactionsPanel = ({ usersReactions, header, isLoading, onClose }: ReactionsPanelProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // The header is held back along with the list, so a caller's counts aren't seen before their
  // data is there.
  const content = isLoading ? (
    <ActivityIndicator size="large" color={mainColor} style={styles.loader} />
  ) : (
    <>
      <View style={styles.header}>{header}</View>
      <FlatList
        data={usersReactions}
        keyExtractor={({ userId, type }, index) => (userId ? `${userId}-${type}` : String(index))}
        getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        renderItem={({ item }) => <Row reaction={item} onLeave={onClose} />}
      />
    </>
  );
  return isLarge ? (
    <GlobalPortal>
      <SimpleModal onClose={onClose} showCloseBtn containerStyle={styles.dialog}>
        {content}
      </SimpleModal>
    </GlobalPortal>
  ) : (
    <AppBottomSheet onClose={onClose} snapPoints={['60%']}>
      {content}
    </AppBottomSheet>
  );
};

/**
 * The dialog's fixed height gives the list a bounded space to scroll in; the sheet gets its own
 * from the snap point.
 */
const styles = StyleSheet.create({
  dialog: { maxWidth: 600, height: 370, maxHeight: 370, padding: 0, justifyContent: 'flex-start' },
  loader: { flex: 1 },
  header: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 16,
    marginEnd: 40,
  },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: Look.color.softLine,
  },
  pressed: { opacity: 0.6 },
  mark: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: Look.corner.round,
  },
  name: { flex: 1, ...Look.type.text, color: Look.color.text },
});
