/*
 * Shows a tip's title with its author's name below, which leads to the author's profile where that
 * is possible. Two things must hold for the link: profile pages are enabled, and the tip carries
 * an author id. A name without an id is still shown, but cannot be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { areProfilePagesEnabled } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipsAuthor, getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipPageTitle } from './TipPageTitle';

interface TipTitleWithAuthorProps {
  readonly tip: Tip;
  readonly textColor?: string;
  readonly isVisible: boolean;
}

export const TipTitleWithAuthor = ({ tip, textColor, isVisible }: TipTitleWithAuthorProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const canOpenProfile = useAppSelector(areProfilePagesEnabled);
  // The name decides whether the line is drawn at all, while the id below decides whether it can
  // be pressed. They are read apart because one may be there without the other.
  const author = getTipsAuthor(tip);
  const profileId = tip.author?._id;
  return (
    <View style={styles.box}>
      <TipPageTitle title={getTipTitle(tip)} isVisible={isVisible} color={textColor} style={styles.title} />
      {author ? (
        <Pressable
          role={canOpenProfile && profileId ? 'link' : undefined}
          disabled={!canOpenProfile || !profileId}
          hitSlop={12}
          onPress={() => {
            // The press is already disabled without an id; the test also narrows the type, so that
            // the action gets a real id.
            if (profileId) dispatch(pushUserProfilePage({ profileId }));
          }}
        >
          <Text style={styles.author}>
            {t('global-user:tips.createdBy')}{' '}
            <Text style={[styles.name, { color: textColor }, canOpenProfile && styles.link]}>{author}</Text>
          </Text>
        </Pressable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6 },
  title: { textAlign: 'center' },
  author: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
  name: { fontWeight: '600' },
  link: { textDecorationLine: 'underline' },
});
