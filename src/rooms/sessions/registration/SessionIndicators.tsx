/*
 * Small facts about a session, each an icon with a text: its times, its length, the number of
 * participants and its place. Each exported component derives its text from the session and leaves
 * the drawing to the shared Indicator. Only the place keeps state, for the dialog that tells which
 * room it is.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { LessonSession } from '@/core/model/records/tracks';
import { getParticipantsNumber } from '@/core/model/session/rules';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { MapPinIcon } from '@/design-system/icons/general/MapPinIcon';
import { TimerIcon } from '@/design-system/icons/general/TimerIcon';
import { UsersIcon } from '@/design-system/icons/general/UsersIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { AppModal } from '@/design-system/modals/AppModal';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { describeLength, getSessionLength } from './sessionLength';

interface SessionProps {
  readonly session: LessonSession;
}

const INK = Look.color.hint;
/**
 * Sets onsite places apart by colour; a remote session keeps the default ink.
 */
const ONSITE = Look.kind.violet;

/**
 * One colour serves both icon and text. isLink only underlines the text: the caller has to wrap
 * the indicator in something that can be pressed.
 */
const Indicator = ({
  Icon,
  text,
  color = INK,
  isLink = false,
}: {
  readonly Icon: IconComponent;
  /**
   * May be undefined, as for an onsite session without a location; the icon then stands beside an
   * empty text.
   */
  readonly text: string | undefined;
  readonly color?: string;
  readonly isLink?: boolean;
}) => (
  <View style={styles.indicator}>
    <Icon size={18} color={color} />
    <Text numberOfLines={3} style={[styles.text, { color }, isLink && styles.link]}>
      {text}
    </Text>
  </View>
);

/** An end on another day is not told: the time alone would mislead. */
const describeTimes = ({ startDate, creationDate, endDate }: LessonSession, language: string): string => {
  // The creation date stands in for a missing start date. Only when both are missing is the text
  // empty.
  const begin = startDate ?? creationDate;
  if (!begin) return '';
  const start = dayjs(begin).locale(language);
  // Compares calendar days, not the time between. From 09:00 to 17:00 on one day both times are
  // told; from 22:00 to 01:00 only 22:00 is. A missing end date also leaves the start alone.
  const isSameDay = endDate && start.isSame(endDate, 'day');
  const end = isSameDay ? ` - ${dayjs(endDate).locale(language).format('LT')}` : '';
  return `${start.format('LT')}${end}`;
};

export const DurationIndicator = ({ session }: SessionProps) => {
  const language = useLanguage();
  return <Indicator Icon={ClockIcon} text={describeTimes(session, language)} />;
};

export const DurationCardIndicator = ({ session }: SessionProps) => {
  const t = useTranslate();
  // A session whose length is falsy gets no indicator at all, rather than an icon without a text.
  const length = getSessionLength(session);
  return length ? <Indicator Icon={TimerIcon} text={describeLength(length, t)} /> : null;
};

export const ParticipantsNumberIndicator = ({ session }: SessionProps) => {
  const t = useTranslate();
  const count = getParticipantsNumber(session);
  return (
    <Indicator
      Icon={UsersIcon}
      text={t('global-user:lessonsSessions.lessonSessionsDatesList.participantsNumberLabel', { count })}
    />
  );
};

/** Where a session is held. How to find the place is told on demand. */
export const LocationIndicator = ({ session: { onsite, location } }: SessionProps) => {
  const t = useTranslate();
  // Declared before the early returns, so that the hooks keep their order when a session changes
  // between remote and onsite. The dialog is mounted only while this is true, and both its own
  // onClose and the cross button set it back to false.
  const [isOpen, setIsOpen] = useState(false);
  // The cases are tried in this order: a remote session shows a fixed text whatever its location
  // holds, a place without a room shows its name only, and a place with a room becomes a link to
  // the dialog.
  if (!onsite)
    return <Indicator Icon={VideoCameraIcon} text={t('global-user:lessonsSessions.locationRemoteName')} />;
  // Past this line both the location and its room are known to be set, so the dialog reads them
  // without further checks. The optional chaining also sends an onsite session without any
  // location this way.
  if (!location?.room) return <Indicator Icon={MapPinIcon} text={location?.name} color={ONSITE} />;
  return (
    <>
      <Pressable role="button" hitSlop={12} onPress={() => setIsOpen(true)}>
        <Indicator Icon={MapPinIcon} text={location.name} color={ONSITE} isLink />
      </Pressable>
      {isOpen && (
        <AppModal
          isVisible
          onClose={() => setIsOpen(false)}
          overlayAccessibilityLabel={t('global-user:close')}
          style={styles.details}
        >
          <DialogContent style={styles.detailsContent}>
            <View style={styles.detailsHead}>
              <Text role="heading" aria-level={2} style={styles.detailsTitle}>
                {t('global-user:lessonsSessions.placeDetailsTitle')}
              </Text>
              <APPIconButtonDWQ
                size="small"
                variant="ghost-default"
                color={INK}
                Icon={XIcon}
                accessibilityLabel={t('global-user:close')}
                onPress={() => setIsOpen(false)}
              />
            </View>
            <Text style={styles.detailsText}>{location.name}</Text>
            <Text selectable style={styles.detailsText}>
              {location.room}
            </Text>
          </DialogContent>
        </AppModal>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  indicator: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, ...Look.type.hint },
  link: { textDecorationLine: 'underline' },
  details: { maxWidth: 345 },
  detailsContent: { gap: 10, padding: 24 },
  detailsHead: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  detailsTitle: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  detailsText: { ...Look.type.text, color: Look.color.text },
});
