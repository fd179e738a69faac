/*
 * Draws one row of a group's content list: picture, title and, if wanted, three lines of figures,
 * with a delete button beside it where that applies. Capsules and tracks share the row; a track
 * also shows its number of lessons on the picture. The row changes nothing itself but reports
 * presses to the parent with the id of the content. It is memoized, so it skips the parent's
 * renders only while its content object and both callbacks stay the same.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getChapterIcon } from '@/core/model/chapter/rules';
import { getImageUrlWithType } from '@/core/model/images';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { TagItem } from '@/design-system/controls/TagItem';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { FlagCheckeredIcon } from '@/design-system/icons/general/FlagCheckeredIcon';
import { RocketLaunchIcon } from '@/design-system/icons/general/RocketLaunchIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { contentPlaceholder } from '@/design-system/media/contentPlaceholder';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { GroupContent } from '../contentLists';

interface GroupContentItemProps {
  readonly content: GroupContent;
  readonly isTrack: boolean;
  /**
   * Whether the three lines show at all. If they do, a missing figure reads as 0.
   */
  readonly hasFigures: boolean;
  /**
   * Gets the id, so that one function can serve all rows. A new closure for each row would defeat
   * the memo.
   */
  readonly onPress: (id: Id) => void;
  /** Takes back what was given to the group. */
  readonly onRemove?: (id: Id) => void;
}

/**
 * Icons are looked at only if images is null or undefined, not if images exist but yield no
 * address. After that comes the chapter icon, and without one the row passes undefined and leaves
 * the placeholder to stand in.
 */
const getPicture = (content: GroupContent): string | undefined =>
  getImageUrlWithType(content.images ?? content.icons, 'mobile') ?? getChapterIcon(content, 0) ?? undefined;

/**
 * The order matters: the first step stands flush and the later ones are indented below it. Each
 * key also ends a text key, such as "global-user:team.items.stats.started", so renaming one needs
 * new translations.
 */
const STEPS = [
  { key: 'started', Icon: RocketLaunchIcon, count: ({ nbStarted }: GroupContent) => nbStarted },
  { key: 'completed', Icon: FlagCheckeredIcon, count: ({ nbCompleted }: GroupContent) => nbCompleted },
  { key: 'succeeded', Icon: CheckCircleIcon, count: ({ nbSucceeded }: GroupContent) => nbSucceeded },
];

/** A capsule or a track, with how many learners of the group came how far. */
export const GroupContentItem = memo((props: GroupContentItemProps) => {
  const { content, isTrack, hasFigures, onPress, onRemove } = props;
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Without a recommended flag the content counts as the group's own doing, and no delete button
  // appears even if onRemove is given.
  const { _id, title, nbLessons = 0, recommended = false } = content;
  // The delete button is a sibling of the pressable area, not inside it, so pressing it doesn't
  // open the content too. A capsule gets a spoken label that says where the press leads, while a
  // track leaves it undefined and is read out by its texts.
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={
          isTrack
            ? undefined
            : t('global-user:team.managerCapsule.goingToTeamDistributedLessonStats', { name: title })
        }
        onPress={() => onPress(_id)}
        style={({ pressed }) => [styles.content, pressed && styles.pressed]}
      >
        <View style={styles.picture}>
          <CachedImage url={getPicture(content)} placeHolderImage={contentPlaceholder} style={styles.fill} />
          {isTrack && (
            <TagItem
              variant="primary-client"
              color={mainColor}
              Icon={TvlCapsuleIcon}
              label={String(nbLessons)}
              style={styles.tag}
            />
          )}
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {hasFigures &&
            STEPS.map(({ key, Icon, count }, index) => (
              <View key={key} style={[styles.step, index > 0 && styles.substep]}>
                <Icon size={15} color={Look.color.hint} weight="regular" />
                <Text style={styles.stepText}>
                  {t(`global-user:team.items.stats.${key}`, { count: count(content) ?? 0 })}
                </Text>
              </View>
            ))}
        </View>
      </Pressable>
      {recommended && onRemove && (
        <APPIconButtonDWQ
          size="medium"
          variant="ghost-danger"
          Icon={TrashIcon}
          weight="regular"
          accessibilityLabel={`${t('global-user:team.deleteContentModal.confirm')}: ${title}`}
          onPress={() => onRemove(_id)}
        />
      )}
    </View>
  );
});

/**
 * The indent follows the icon size: a margin of 7 puts the 1 wide line from 7 to 8, the middle of
 * an icon 15 wide. Change both together. The picture hides its overflow so that the image, which
 * fills it, gets the rounded corners too.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Look.color.softLine,
  },
  content: { flex: 1, flexDirection: 'row', gap: 14, paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  picture: {
    width: 88,
    height: 88,
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  fill: { width: '100%', height: '100%' },
  tag: { position: 'absolute', left: 4, bottom: 4 },
  texts: { flex: 1, gap: 2 },
  title: { marginBottom: 2, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  step: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  // Whoever completed it has started it too.
  substep: { marginStart: 7, paddingStart: 10, borderStartWidth: 1, borderStartColor: Look.color.line },
  stepText: { ...Look.type.hint, color: Look.color.hint },
});
