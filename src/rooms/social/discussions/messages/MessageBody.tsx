import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { goToViewTip, pushStartLessonPage } from '@/common/navigation/navigationThunks';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { getTipTitle } from '@/core/model/tip/getters';
import { getTip } from '@/core/model/tip/storedTips';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { type MessageEmbed, splitMessage } from './messageParts';

const LessonCard = ({ lessonId }: { readonly lessonId: Id }) => {
  const dispatch = useAppDispatch();
  const lesson = useAppSelector((state) => getLessonFromId(state, lessonId));
  if (!lesson) return null;
  return (
    <View style={styles.card}>
      <LessonListItem lesson={lesson} onPress={() => dispatch(pushStartLessonPage(lessonId))} />
    </View>
  );
};

const TipCard = ({ tipId }: { readonly tipId: Id }) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const tip = useAppSelector((state) => getTip(state, tipId));
  if (!tip) return null;
  return (
    <Pressable
      role="button"
      onPress={() => dispatch(goToViewTip(tip.cid))}
      style={({ pressed }) => [styles.card, styles.tip, pressed && styles.pressed]}
    >
      <TvlTipsIcon size={24} color={mainColor} />
      <Text numberOfLines={2} style={styles.title}>
        {getTipTitle(tip)}
      </Text>
    </Pressable>
  );
};

interface MessageBodyProps {
  readonly body: string;
  /** Given for a language that isn't the reader's, which screen readers then speak. */
  readonly lang?: string;
  /** Written by the service, not by somebody. */
  readonly isTrusted?: boolean;
  /** What a press on an offered answer does. */
  readonly onAnswer?: (text: string) => void;
}

/** What somebody wrote, with the lessons and tips that it names. */
export const MessageBody = ({ body, lang, isTrusted = false, onAnswer }: MessageBodyProps) => {
  const mainColor = useAppSelector(getMainColor);
  const { text, embeds } = splitMessage(body);
  const renderEmbed = ({ kind, value }: MessageEmbed) => {
    if (kind === 'lesson') return <LessonCard key={value} lessonId={value} />;
    if (kind === 'tips') return <TipCard key={value} tipId={value} />;
    return (
      <APPLabelButtonDWQ
        key={value}
        size="small"
        variant="secondary-default"
        color={mainColor}
        label={value}
        isDisabled={!onAnswer}
        onPress={() => onAnswer?.(value)}
      />
    );
  };
  return (
    <View style={styles.body}>
      {text ? (
        <View accessibilityLanguage={lang} {...{ lang }}>
          <MDRenderNative
            text={text}
            fontSize={Look.type.text.fontSize}
            canShowPicture={isTrusted ? undefined : isOwnMedia}
          />
        </View>
      ) : null}
      {embeds.map(renderEmbed)}
    </View>
  );
};

const styles = StyleSheet.create({
  body: { gap: 8 },
  card: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
  tip: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  title: { flex: 1, ...Look.type.text, fontWeight: '600', color: Look.color.text },
  pressed: { opacity: 0.6 },
});
