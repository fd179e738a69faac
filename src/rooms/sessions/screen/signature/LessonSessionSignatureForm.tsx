/*
 * Lays out everything that a signature needs: what is signed for, a box to confirm it, a pad to
 * draw on and a field for a typed name. The signature and the confirmation belong to the caller
 * and come in as props from `useSignature`, while the typed name and the state of the pad are kept
 * here. A typed name is not sent by itself: it goes to the pad, which writes it into the image and
 * hands the whole image back through `onSignatureChange`. The caller's own button then sends that
 * image.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import type { LessonSession } from '@/core/model/records/tracks';
import { getNbrOfSignatureNeeded, getSessionNumberOfSignatures } from '@/core/model/session/rules';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { SCREEN_MAX_WIDTH } from '../SessionFooter';
import { SignaturePad } from './SignaturePad';
import type { SignatureState } from './useSignature';

/**
 * The state of `useSignature` is spread into these props, so a change to what its `form` holds
 * changes this form too.
 */
interface LessonSessionSignatureFormProps extends SignatureState {
  readonly session: LessonSession;
  readonly lesson: DecoratedLesson;
  /**
   * Chooses the wording, and adds the number of signatures given so far.
   */
  readonly isPresenter?: boolean;
  /** Instead of the form's own. */
  readonly title?: string;
  /** Less where the form has little room, so that all of it is seen. */
  readonly canvasHeight?: number;
}

const TEXTS = 'global-user:session.signature';

/**
 * White box with rounded corners for one group of the form. The pad's box uses the same style
 * directly, since it has to drop the padding.
 */
const Card = ({ children }: { readonly children: ReactNode }) => <View style={styles.card}>{children}</View>;

const Fact = ({ label, value }: { readonly label: string; readonly value: string | undefined }) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/** Whoever signs says what for, and draws their name: learners, presenters, and learners on a presenter's device. */
export const LessonSessionSignatureForm = ({
  session,
  lesson,
  isPresenter = false,
  title,
  canvasHeight,
  signature,
  isConfirmed,
  onSignatureChange,
  onConfirmedChange,
}: LessonSessionSignatureFormProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // True from the first touch on the pad until the finger is lifted. The list doesn't scroll
  // meanwhile, or a downward stroke would move the page.
  const [isDrawing, setIsDrawing] = useState(false);
  // Serves as the pad's `key`. A new number makes React throw the old pad away with its strokes
  // and mount an empty one.
  const [sheet, setSheet] = useState(0);
  // Kept as typed, and trimmed on its way to the pad: a name of spaces alone arrives there as an
  // empty text and makes no signature.
  const [name, setName] = useState('');
  // Becomes the last part of the translation keys for the title and the confirmation.
  const role = isPresenter ? 'presenter' : 'user';
  // The number of signatures that the session needs, shown to presenters as the total beside those
  // already given.
  const count = getNbrOfSignatureNeeded(session);

  // All three steps belong together. If the name stayed, the new pad would write it again and
  // report a signature at once. The confirmation is left as it was.
  const clear = (): void => {
    setSheet(sheet + 1);
    setName('');
    onSignatureChange(undefined);
  };
  // The pad's height is the caller's `canvasHeight` if given, else 320 on a large screen and 210
  // on others. An empty `title` is kept as it is, whereas an empty session title gives way to the
  // lesson's.
  return (
    <ScrollView
      bounces={false}
      scrollEnabled={!isDrawing}
      style={styles.form}
      contentContainerStyle={styles.content}
    >
      <Text role="heading" aria-level={2} style={styles.title}>
        {title ?? t(`${TEXTS}.form.title.${role}`)}
      </Text>
      <Card>
        <Fact label={t(`${TEXTS}.infoCard.title`)} value={session.title || lesson.title} />
        {isPresenter && (
          <Fact
            label={t(`${TEXTS}.infoCard.signed`)}
            value={t(`${TEXTS}.infoCard.signedNumber`, {
              count,
              signed: getSessionNumberOfSignatures(session),
              total: count,
            })}
          />
        )}
      </Card>
      <Card>
        <Checkbox
          size="large"
          label={t(`${TEXTS}.confirm.${role}`)}
          checked={isConfirmed}
          onPress={onConfirmedChange}
        />
      </Card>
      <View style={[styles.card, styles.sheet]}>
        <View style={styles.notice}>
          <TvlSignatureIcon size={24} color={Look.color.text} />
          <Text style={styles.noticeText}>{t(`${TEXTS}.canvasNotice`)}</Text>
        </View>
        <SignaturePad
          key={sheet}
          height={canvasHeight ?? (isLarge ? 320 : 210)}
          name={name.trim()}
          label={t(`${TEXTS}.canvasNotice`)}
          onChange={onSignatureChange}
          onDrawing={setIsDrawing}
        />
      </View>
      <TextInput
        size="large"
        label={t(`${TEXTS}.typedName`)}
        autoComplete="name"
        value={name}
        onChange={setName}
      />
      <APPLabelButtonDWQ
        size="medium"
        variant="ghost-danger"
        label={t('global-user:clear')}
        isDisabled={!signature}
        onPress={clear}
        containerStyle={styles.clear}
      />
    </ScrollView>
  );
};

/**
 * The content may be 32 wider than a session's screens, which its padding of 16 on either side
 * takes up again: 740 leaves 708. `sheet` comes after `card` in the pad's box and sets the padding
 * to 0, so that the pad reaches the edges.
 */
const styles = StyleSheet.create({
  form: { flex: 1 },
  content: { width: '100%', maxWidth: SCREEN_MAX_WIDTH + 32, alignSelf: 'center', gap: 12, padding: 16 },
  title: { marginTop: 4, ...Look.type.headline, fontWeight: 'bold', color: Look.color.text },
  card: {
    gap: 12,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  label: { ...Look.type.hint, color: Look.color.hint },
  value: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  sheet: { gap: 0, padding: 0 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: Look.color.line,
  },
  noticeText: { flex: 1, ...Look.type.hint, color: Look.color.text },
  clear: { alignSelf: 'center' },
});
