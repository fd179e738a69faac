/*
 * Renders one row for a person, with the picture, the name and whatever controls the caller passes
 * as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import type { Person } from '@/core/model/records/people';
import { getUserDisplayName } from '@/core/model/user/names';
import { Look } from '@/design-system/tokens/look';

interface BaseUserItemProps {
  readonly user: Person;
  /** What can be done about them. */
  readonly children?: ReactNode;
}

/** Somebody in a list of people. */
export const BaseUserItem = ({ user, children }: BaseUserItemProps) => (
  <View style={styles.row}>
    <ProfilePictureButton profile={user} size={44} fallbackToAvatar disableAccessibility />
    <Text numberOfLines={2} style={styles.name}>
      {getUserDisplayName(user)}
    </Text>
    {children}
  </View>
);

/**
 * The name takes the free width and so pushes the children to the end of the row. Picture, padding
 * and line add up to 44 + 16 + 1 = 61, so `minHeight` sets the height unless the name or the
 * children need more.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
  name: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
});
