/*
 * Lays out the levels as cards in a sideways pager, with buttons to step back and forth. The index
 * of the card in view ties it together: stepping and scrolling both set it, and it decides which
 * step buttons work and which locked card shows a cross. The modal reads levels, points and the
 * reached level from the store and hands them down to the cards. A level beyond the user's points
 * is veiled and tells only how many points it takes. Closing goes through the store, which hides
 * the portal.
 */
import { useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { hidePortal, PORTALS } from '@/common/dialogs/portals/portals';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { PointsPill } from '@/common/people/avatar/PointsPill';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Avatar } from '@/core/model/records/organisation';
import { getAvatarProgress, getAvatars, userAvatar } from '@/core/model/user/avatars';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ProgressRing } from '@/design-system/controls/ProgressRing';
import { alpha } from '@/design-system/design/colorRules';
import { CaretLeftIcon } from '@/design-system/icons/general/CaretLeftIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface AvatarCardProps {
  readonly avatar: Avatar;
  /**
   * Missing for the last level; the progress is then worked out without a goal.
   */
  readonly next?: Avatar;
  readonly points: number;
  readonly isCurrent: boolean;
  /** The others lie out of sight beside it. */
  readonly isShown: boolean;
  /**
   * The same number that the list uses for its pages, so that one card fills exactly one page.
   */
  readonly width: number;
  readonly onClose: () => void;
}

/**
 * Diameter of the ring. The picture in it measures 14 less, 140, which leaves 7 on each side for
 * the ring's thickness of 4 and a small gap.
 */
const RING = 154;
/**
 * Below this window height the close button moves up between the two step buttons and saves a row.
 * A window 390 high counts as low, one of 480 doesn't.
 */
const LOW_WINDOW = 480;

const AvatarCard = ({ avatar, next, points, isCurrent, isShown, width, onClose }: AvatarCardProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // The exact number is enough: a level of 100 points is locked at 99 and open at 100.
  const isLocked = points < avatar.points;
  // The current level shows what the user has, the others what they cost. With 130 points and the
  // level at 100 as the current one, its card says 130, while the one at 50 says 50.
  const shownPoints = isCurrent ? points : avatar.points;
  // Returns before name, picture and description, so a locked level gives none of them away. Only
  // the card in view gets the cross; otherwise the cards out of sight would each add a close
  // button for keyboards and screen readers.
  if (isLocked)
    return (
      <View style={[styles.card, { width }]}>
        <View style={[styles.veil, { backgroundColor: alpha(mainColor, 0.98) }]}>
          {isShown && (
            <AccessibleTouchable
              accessibilityRole="button"
              accessibilityLabel={t('global-user:closeModal')}
              onPress={onClose}
              customWrapperStyle={styles.cross}
            >
              <XIcon size={20} color="white" />
            </AccessibleTouchable>
          )}
          <View style={styles.pill}>
            <Text style={[styles.points, { color: mainColor }]}>
              {avatar.points} {t('global-user:pointShort', { count: avatar.points })}
            </Text>
          </View>
        </View>
      </View>
    );
  // Marked as accessible, the card is read as one element. The locked card isn't, since its cross
  // must be reachable by itself.
  return (
    <View accessible style={[styles.card, { width }]}>
      <ProgressRing
        size={RING}
        thickness={4}
        percentage={getAvatarProgress(points, avatar, next)}
        tintColor={mainColor}
      >
        <AvatarImage avatar={avatar} style={styles.picture} />
      </ProgressRing>
      <PointsPill points={shownPoints} color={mainColor} textColor={mainColorText} />
      <Text style={styles.name}>{avatar.name}</Text>
      <ScrollView>
        <Text style={styles.description}>{avatar.description}</Text>
      </ScrollView>
    </View>
  );
};

/** All levels, opened at the one that the user has reached. */
export const AvatarsModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor } = useAppSelector(getDesign);
  const avatars = useAppSelector(getAvatars);
  const current = useAppSelector(userAvatar);
  const points = useAppSelector(({ userProfile }) => userProfile.points) ?? 0;
  const window = useWindowDimensions();
  // Four fifths of the window, but at most 400: a window 390 wide gives 312, one 1000 wide gives
  // 400. Modal, list, cards and scroll offsets all build on this number.
  const width = Math.min(400, window.width * 0.8);
  // A phone held sideways keeps its height for what the level is.
  const isLow = window.height < LOW_WINDOW;
  const list = useRef<FlatList<Avatar>>(null);
  // Where the user has no level, or it isn't in the list, findIndex gives -1 and Math.max turns
  // that into the first card. This runs only on mounting, so a level reached later doesn't move
  // the list.
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      avatars.findIndex(({ _id }) => _id === current?._id),
    ),
  );

  // The offset must agree with getItemLayout: at a width of 312, card 2 lies at 624. There is no
  // check of the range here; the step buttons are disabled where no card follows. While the list
  // glides, onScroll goes on setting the index from the position.
  const goTo = (newIndex: number): void => {
    setIndex(newIndex);
    list.current?.scrollToOffset({ offset: newIndex * width });
  };
  const close = (): void => {
    dispatch(hidePortal(PORTALS.AVATARS_MODAL));
  };
  // Before the first and after the last card the lookup gives undefined, which disables the
  // button: at index 0, a step of -1 asks for avatars[-1].
  const renderStep = (step: 1 | -1) => (
    <APPLabelButtonDWQ
      size="medium"
      variant="secondary-default"
      color={mainColor}
      label={t(`global-user:${step > 0 ? 'next' : 'prev'}`)}
      LeadingIcon={step < 0 ? CaretLeftIcon : undefined}
      TrailingIcon={step > 0 ? CaretRightIcon : undefined}
      isDisabled={!avatars[index + step]}
      onPress={() => goTo(index + step)}
    />
  );
  // Built once and placed in one of two spots, depending on the window's height.
  const closeButton = (
    <APPLabelButtonDWQ
      size="medium"
      variant="primary-default"
      color={mainColor}
      label={t('global-user:close')}
      onPress={close}
    />
  );
  // The list can open at a later card only because getItemLayout tells where it lies before
  // anything is measured. While scrolling, the nearest card counts as the one in view: at a width
  // of 312, an offset of 150 still means card 0, and 160 means card 1.
  return (
    <AppModal
      isVisible
      onClose={close}
      overlayAccessibilityLabel={t('global-user:closeModal')}
      style={[styles.modal, { width }]}
    >
      <DialogContent>
        <FlatList
          ref={list}
          horizontal
          pagingEnabled
          data={avatars}
          keyExtractor={({ _id }) => _id}
          initialScrollIndex={index}
          getItemLayout={(_avatars, place) => ({ length: width, offset: place * width, index: place })}
          showsHorizontalScrollIndicator={false}
          style={[styles.list, { width }]}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
          renderItem={({ item, index: place }) => (
            <AvatarCard
              avatar={item}
              next={avatars[place + 1]}
              points={points}
              isCurrent={item._id === current?._id}
              isShown={place === index}
              width={width}
              onClose={close}
            />
          )}
        />
      </DialogContent>
      <View style={styles.steps}>
        {renderStep(-1)}
        {isLow && closeButton}
        {renderStep(1)}
      </View>
      {!isLow && closeButton}
    </AppModal>
  );
};

/**
 * The picture's corner radius, 77, is more than half its side of 140, which makes it a circle. The
 * cross sits at the end and not at the right, so it changes sides with the writing direction.
 */
const styles = StyleSheet.create({
  modal: { paddingVertical: 24, alignItems: 'center', gap: 12 },
  list: { flexGrow: 0 },
  card: { maxHeight: 330, alignItems: 'center', gap: 10, paddingHorizontal: 24 },
  picture: { width: RING - 14, height: RING - 14, borderRadius: RING / 2 },
  veil: {
    width: '100%',
    minHeight: 280,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.field,
  },
  cross: { position: 'absolute', top: 0, end: 0, alignItems: 'center', justifyContent: 'center' },
  pill: {
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  points: { ...Look.type.text, fontWeight: 'bold' },
  name: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  description: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  steps: {
    width: '100%',
    flexDirection: 'row',
    // Large letters need a row for each.
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: 8,
    paddingHorizontal: 16,
  },
});
