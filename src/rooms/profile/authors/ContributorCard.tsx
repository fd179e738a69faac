/*
 * Draws one author as a pressable card with a picture, a name and the numbers of lessons and tips.
 * `isHorizontal` settles the direction, the picture's size and the wording of the counts together.
 * A press goes to the caller's handler if there is one, and otherwise to the author's profile.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Author } from '@/core/store/state/lessons';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface ContributorCardProps {
  readonly contributor: Author;
  /** Lies down: the picture beside the texts, which are longer then. */
  readonly isHorizontal?: boolean;
  /** Absent: their profile opens. */
  readonly onPress?: (contributor: Author) => void;
}

interface CountProps {
  readonly Icon: IconComponent;
  readonly value: number | undefined;
  readonly labelKey: string;
}

/**
 * An undefined number counts as 0, so the line stays and the card keeps its shape. The number is
 * also handed to the translation as `count`, so the label can follow it.
 */
const Count = ({ Icon, value = 0, labelKey }: CountProps) => {
  const t = useTranslate();
  return (
    <View style={styles.count}>
      <Icon size={16} color={useAppSelector(getMainColor)} />
      <Text numberOfLines={1} style={styles.countText}>
        <Text style={styles.value}>{value}</Text>{' '}
        {t(`global-user:contentContributors.contributor.contents.${labelKey}`, { count: value })}
      </Text>
    </View>
  );
};

/** Somebody who creates contents, and how many. */
export const ContributorCard = ({ contributor, isHorizontal = false, onPress }: ContributorCardProps) => {
  const dispatch = useAppDispatch();
  // The first name steps in only when `getUserName` gives null or undefined. If the result is
  // still empty, the name's line is left out below, so no lone @ appears.
  const name = getUserName(contributor) ?? contributor.firstName;
  // An upright card asks for `lessonShort` and `tipsShort`, a horizontal one for `lesson` and
  // `tips`. A new count needs both forms in the translations.
  const ending = isHorizontal ? '' : 'Short';
  // The handler receives the whole contributor, the fallback only passes on the id and names no
  // tab. A caller who wants a certain tab must therefore give `onPress`.
  const press = (): void => {
    if (onPress) onPress(contributor);
    else dispatch(pushUserProfilePage({ profileId: contributor._id }));
  };
  return (
    <Pressable
      role="button"
      onPress={press}
      style={({ pressed }) => [styles.card, isHorizontal && styles.horizontal, pressed && styles.pressed]}
    >
      <ProfilePictureButton profile={contributor} size={isHorizontal ? 60 : 64} disableAccessibility />
      <View style={[styles.texts, !isHorizontal && styles.centred]}>
        {name ? (
          <Text numberOfLines={1} style={styles.name}>
            @{name}
          </Text>
        ) : null}
        <Count Icon={TvlCapsuleIcon} value={contributor.nbLessons} labelKey={`lesson${ending}`} />
        <Count Icon={TvlTipsIcon} value={contributor.nbTips} labelKey={`tips${ending}`} />
      </View>
    </Pressable>
  );
};

/**
 * `flexShrink` on the texts lets a long name or label be cut to its one line instead of pushing
 * past the card's edge.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  horizontal: { flexDirection: 'row' },
  pressed: { backgroundColor: Look.color.page },
  texts: { flexShrink: 1, gap: 4 },
  centred: { maxWidth: '100%', alignItems: 'center' },
  name: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  countText: { flexShrink: 1, ...Look.type.hint, color: Look.color.hint },
  value: { fontWeight: '600', color: Look.color.text },
});
