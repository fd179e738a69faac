import { StyleSheet, View } from 'react-native';
import { ContentCard } from '@/common/content/rich-text/ContentCard';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { type MessageEmbed, splitMessage } from './messageParts';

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
    if (kind === 'lesson') return <ContentCard key={value} service="tavolen-capsule" id={value} />;
    if (kind === 'tips') return <ContentCard key={value} service="tavolen-tips" id={value} />;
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
        <View accessibilityLanguage={lang} {...{ lang }} style={styles.text}>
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
  // Letters can carry accents without end, over the messages above.
  text: { overflow: 'hidden' },
});
