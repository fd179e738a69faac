/*
 * Shows a dialog about the level that the user's points have reached, with confetti for five
 * seconds. Avatar and points come from the store, and without an avatar nothing is drawn. The
 * cross, the button and the dialog's own way out are all given the same goOn, which dismisses the
 * news in the store and then sends off the points as the last ones celebrated. The text in the
 * middle scrolls, while the title row and the button stay outside the scrolling part.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { AvatarImage } from '@/common/people/avatar/AvatarImage';
import { getMainColor } from '@/core/context/design/designSelectors';
import { userAvatar } from '@/core/model/user/avatars';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { dismissAvatarEvolution } from '@/core/store/sessionActions';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { updateUserLastAvatar } from './avatarEvolution';
import { Celebration } from './Celebration';

/** Tells of a level that was just reached, once. */
export const AvatarEvolutionModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const avatar = useAppSelector(userAvatar);
  // A profile may carry no points yet; zero then stands in, so that the count on screen and the
  // update in goOn both get a number.
  const points = useAppSelector(({ userProfile }) => userProfile.points) ?? 0;
  // This has to stay below the hooks: React needs them in the same order at each render, also when
  // the avatar appears or goes away while this is mounted.
  if (!avatar) return null;

  // Takes avatar and points from the render it was made in, so what is dismissed and sent is what
  // the user saw.
  const goOn = (): void => {
    dispatch(dismissAvatarEvolution(avatar));
    // The dismissal above doesn't wait for this answer, so a failure here can't hold the dialog
    // open. It is reported and not shown to the user.
    dispatch(updateUserLastAvatar(points)).subscribe({ error: captureException });
  };
  // Used twice: as the label of the whole dialog and as the heading that is seen in it.
  const title = t('global-user:overlay.avatar-evolution.title');
  // The confetti is a sibling of the card and not one of its children, so it takes no part in the
  // card's layout. Both buttons go through close and hand it goOn, rather than calling goOn
  // themselves.
  return (
    <>
      <DialogCard hasList label={title} onLeave={goOn}>
        {(close) => (
          <>
            <View style={styles.head}>
              <Text role="heading" maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.title}>
                {title}
              </Text>
              <APPIconButtonDWQ
                size="large"
                variant="ghost-default"
                color={Look.color.text}
                Icon={XIcon}
                accessibilityLabel={t('global-user:close')}
                onPress={() => close(goOn)}
                containerStyle={styles.cross}
              />
            </View>
            {/* However long its description is, the button stays in sight. */}
            <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
              <Text style={styles.text}>{t('global-user:overlay.avatar-evolution.subtitle')}</Text>
              <View style={styles.avatar}>
                <AvatarImage avatar={avatar} style={styles.picture} />
                <View style={styles.level}>
                  <Text style={styles.text}>
                    {t('global-user:lesson.finish.level', { level: avatar.rank })}
                  </Text>
                  <Text style={styles.name}>{avatar.name}</Text>
                  <Text style={styles.points}>{t('global-user:pointsWithCount', { count: points })}</Text>
                </View>
              </View>
              {avatar.description ? <Text style={styles.text}>{avatar.description}</Text> : null}
            </ScrollView>
            <APPLabelButtonDWQ
              size="large"
              variant="primary-default"
              color={mainColor}
              label={t('global-user:overlay.avatar-evolution.continue')}
              onPress={() => close(goOn)}
              containerStyle={styles.button}
            />
          </>
        )}
      </DialogCard>
      <Celebration duration={5000} />
    </>
  );
};

/**
 * The scrolling part may shrink but not grow: a short description leaves no gap above the button,
 * and a long one gives way so that the title row and the button keep their height. The title takes
 * the free width and pushes the cross to the end. The points need the hidden overflow for their
 * background to follow the round corners where a text doesn't clip by itself.
 */
const styles = StyleSheet.create({
  head: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  // One long word in many languages.
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  cross: { marginEnd: -12 },
  scroll: { width: '100%', flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: 20 },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  avatar: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 96, height: 96, borderRadius: Look.corner.round },
  level: { alignItems: 'flex-start', gap: 4 },
  name: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  points: {
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: Look.corner.field,
    ...Look.type.hint,
    fontWeight: '600',
    color: Look.color.text,
    backgroundColor: Look.color.softLine,
    overflow: 'hidden',
  },
  button: { width: '100%' },
});
