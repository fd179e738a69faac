/*
 * Lays out the preview of a tip according to its type and the screen size: cover, author, title
 * and the first lines as plain text. Questions have no cover and get a reply sign on large
 * screens; the other types get an underlined `seeAll` there. Neither of these two has a press
 * handler of its own, so the surrounding card must supply the action.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getPlainText } from '@/common/content/rich-text/plainText';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipContent, getTipsAuthor, getTipTitle } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipCover } from './TipCover';

/**
 * Renders nothing for a tip without an author, so the title moves up. The picture is kept out of
 * accessibility, as the name is written beside it.
 */
const AuthorName = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  if (!tip.author) return null;
  return (
    <View style={styles.author}>
      <ProfilePictureButton profile={tip.author} size={24} fallbackToAvatar disableAccessibility />
      <Text numberOfLines={1} style={styles.authorText}>
        {t('global-user:createdBy')} <Text style={styles.strong}>{getTipsAuthor(tip)}</Text>
      </Text>
    </View>
  );
};

/** The beginning of a tip: its picture, who wrote it, and its first lines. */
export const TipWidgetContent = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const isQuestion = tip.tipsType === 'question';
  // On a large screen `information` puts the cover, at 45% of the width, beside the texts, and a
  // question puts the reply sign beside them. Other types keep the cover above the texts even
  // there, and on smaller screens everything is stacked.
  const isBeside = isLarge && tip.tipsType === 'information';
  const isRow = isBeside || (isLarge && isQuestion);
  return (
    <View style={[styles.tip, isRow && styles.row]}>
      {!isQuestion && (
        <View style={isBeside && styles.coverBeside}>
          <TipCover tip={tip} />
        </View>
      )}
      <View style={[styles.texts, isRow && styles.textsBeside]}>
        <AuthorName tip={tip} />
        <Text style={styles.title}>{getTipTitle(tip)}</Text>
        <Text numberOfLines={isLarge ? 4 : 3} style={styles.text}>
          {getPlainText(getTipContent(tip))}
        </Text>
        {isLarge && !isQuestion && (
          <Text style={[styles.more, { color: mainColor }]}>{t('global-user:seeAll')}</Text>
        )}
      </View>
      {isLarge && isQuestion && (
        // Looks like a button, and is part of one: the whole question opens the page on which it is answered.
        <View style={[styles.reply, { borderColor: mainColor }]}>
          <Text style={[styles.replyText, { color: mainColor }]}>{t('global-user:chat.reply')}</Text>
        </View>
      )}
    </View>
  );
};

/**
 * In a row, `textsBeside` gives the texts the width that the cover or the reply sign leaves;
 * without it long texts could run past the edge. `authorText` does the same beside the profile
 * picture, so that a long name is cut off after one line.
 */
const styles = StyleSheet.create({
  tip: { gap: 14 },
  row: { flexDirection: 'row', gap: 20 },
  coverBeside: { width: '45%' },
  texts: { gap: 6 },
  textsBeside: { flex: 1 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  authorText: { flex: 1, ...Look.type.fact, color: Look.color.hint },
  strong: { fontWeight: 'bold' },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.hint, color: Look.color.text },
  reply: {
    height: 32,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: Look.corner.round,
  },
  replyText: { ...Look.type.hint, fontWeight: '600' },
  more: { ...Look.type.hint, fontWeight: '600', textDecorationLine: 'underline' },
});
