/*
 * Explains the traits of a session as rows of an icon, a title and a description. listTraits turns
 * the session into an ordered list of two or three traits, and the component draws a row for each,
 * building the translation keys from the trait's own key.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlLiveOffIcon } from '@/design-system/icons/product/TvlLiveOffIcon';
import { TvlSignatureIcon } from '@/design-system/icons/product/TvlSignatureIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { SessionSection } from './SessionSection';

interface Trait {
  /**
   * Serves both as the React key of the row and as a part of its translation keys, so renaming one
   * means renaming its texts. 'Live', for instance, leads to sessionLegendDetailsLiveTitle and
   * sessionLegendDetailsLiveDescription.
   */
  readonly key: string;
  readonly Icon: IconComponent;
  /**
   * Set for an onsite session only, where the name of the place is the title. When it is
   * undefined, the row falls back to the translated title.
   */
  readonly title?: string;
}

/**
 * Place and pace give exactly one trait each, and the signature is added when it applies: an
 * onsite, signed session that is not live gives Location, StandardSession and Signature. A place
 * without a name gets an empty title instead of undefined, which would bring in the translated
 * default.
 */
const listTraits = ({ onsite, location, hasLive, isSignedSession }: LessonSession): readonly Trait[] => [
  onsite
    ? { key: 'Location', Icon: MapPinIcon, title: location?.name ?? '' }
    : { key: 'Remote', Icon: VideoCameraIcon },
  hasLive ? { key: 'Live', Icon: TvlLiveIcon } : { key: 'StandardSession', Icon: TvlLiveOffIcon },
  ...(isSignedSession ? [{ key: 'Signature', Icon: TvlSignatureIcon }] : []),
];

const DETAILS = 'global-user:lessonsSessions.sessionLegendDetails';

/** What awaits the user in a session: where it is, who leads the pace, whether they have to sign. */
export const LessonStartSessionsLegendDetailsContent = ({ session }: { readonly session: LessonSession }) => {
  const t = useTranslate();
  return (
    <SessionSection title={t(`${DETAILS}Title`)} description={t(`${DETAILS}Subtitle`)}>
      {listTraits(session).map(({ key, Icon, title = t(`${DETAILS}${key}Title`) }) => (
        <View key={key} style={styles.row}>
          <View style={styles.icon}>
            <Icon size={22} color={Look.color.text} />
          </View>
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.text}>{t(`${DETAILS}${key}Description`)}</Text>
          </View>
        </View>
      ))}
    </SessionSection>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  texts: { flex: 1 },
  title: { ...Look.type.hint, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.hint, color: Look.color.hint },
});
