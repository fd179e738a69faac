/*
 * Shows one session as an accordion that starts closed, with a row for each registration and two
 * chips to accept or refuse it. Decisions aren't stored here: a row reads its status from the
 * registration, a press goes up through onDecide, and the chips change once the registration comes
 * back changed. The open state is all that the component keeps itself.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { getLessonFromId } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import type { LessonSession, RegistrationStatus } from '@/core/model/records/tracks';
import { getUserName } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { Accordion } from '@/design-system/controls/Accordion';
import { Chip } from '@/design-system/forms/Chip';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { FIGURE_COLORS } from '../cards/FigureCard';
import type { ManagedRegistration } from '../managerSelectors';

/**
 * Carries no session id: whoever renders the session must bind it, as the page does.
 */
type Decide = (userId: Id, status: RegistrationStatus) => void;

interface RegistrationRowProps {
  readonly registration: ManagedRegistration;
  /**
   * Picks this manager's own entry out of the validations.
   */
  readonly managerId: Id | undefined;
  readonly onDecide: Decide;
}

/**
 * The status is what gets passed to onDecide, the key names the translation, and the order is that
 * of the chips. The const assertion keeps the statuses literal, so that they fit
 * RegistrationStatus.
 */
const DECISIONS = [
  { status: 'confirmed', key: 'accept', color: FIGURE_COLORS.success, Icon: CheckIcon },
  { status: 'rejected', key: 'refuse', color: FIGURE_COLORS.danger, Icon: XIcon },
] as const;

/** A learner who wants to take part. Pressing the decision again takes it back. */
const RegistrationRow = ({ registration, managerId, onDecide }: RegistrationRowProps) => {
  const t = useTranslate();
  const { _userId, user, validations } = registration;
  // Only this manager's own word counts. If a colleague has confirmed and this manager hasn't
  // answered, the status is still 'request', the row is marked as pending and neither chip is
  // selected.
  const status =
    validations?.managers?.find(({ _managerId }) => _managerId === managerId)?.status ?? 'request';
  // Ends in an empty string because the name also goes into the accessibility label, where
  // undefined would be read out as a word.
  const name = getUserName(user) ?? user?.alias ?? '';
  const text = (key: string): string =>
    t(`global-user:lessonsSessions.managers.session.registrations.${key}`);
  // From 'confirmed', pressing accept sends 'request' and pressing refuse sends 'rejected'
  // straight away. The name is part of each chip's label, since every row has the same two words.
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <ProfilePictureButton profile={user} size={42} fallbackToAvatar disableAccessibility />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {status === 'request' && <Text style={styles.pending}>{text('pending')}</Text>}
        </View>
      </View>
      <View style={styles.decisions}>
        {DECISIONS.map(({ status: decision, key, color, Icon }) => (
          <Chip
            key={decision}
            variant="client"
            color={color}
            isSelected={status === decision}
            IconLeft={Icon}
            accessibilityLabel={`${text(key)} ${name}`}
            onPress={() => onDecide(_userId, status === decision ? 'request' : decision)}
          >
            {text(key)}
          </Chip>
        ))}
      </View>
    </View>
  );
};

interface SessionRegistrationsProps {
  readonly session: LessonSession;
  readonly managerId: Id | undefined;
  readonly onDecide: Decide;
}

/** Who of the group wants to take part in a session. */
export const SessionRegistrations = ({ session, managerId, onDecide }: SessionRegistrationsProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const lessonTitle = useAppSelector((state) => getLessonFromId(state, session._lessonId)?.title);
  // The lesson's title stands in where the session has none of its own. Missing registrations
  // count as an empty list, giving zero requests and no rows.
  const { title = lessonTitle, startDate, registrations = [] } = session;
  const text = (key: string, values: object): string =>
    t(`global-user:lessonsSessions.managers.session.${key}`, { ...values });
  // Without a date this stays falsy, the first fact does too, and filter(Boolean) below removes it
  // along with its separator. The locale is set on this one value, not globally.
  const start = startDate && dayjs(startDate).locale(getLanguage());
  // In English, a start on 31 January 2026 at 15:00 gives 'January 31, 2026' and '3:00 PM'. The
  // number is passed twice: nb is there to be printed, while count lets the translation choose
  // singular or plural.
  const facts = [
    start && text('startDate', { date: start.format('LL'), time: start.format('LT') }),
    text('registrations.nbOfRequests', { nb: registrations.length, count: registrations.length }),
  ];
  // Rows are keyed by learner, so a learner may appear just once in a session's registrations.
  return (
    <Accordion
      title={title}
      description={facts.filter(Boolean).join(' · ')}
      isExpanded={isOpen}
      onToggle={() => setIsOpen(!isOpen)}
    >
      {registrations.map((registration) => (
        <RegistrationRow
          key={registration._userId}
          registration={registration}
          managerId={managerId}
          onDecide={onDecide}
        />
      ))}
    </Accordion>
  );
};

/**
 * The person asks for 128 and grows from there. When 128, the gap of 8 and the two chips exceed
 * the row's width, the chips wrap, and flex-end keeps them at the end of their line.
 */
const styles = StyleSheet.create({
  // The decisions move below the name where both don't fit.
  row: {
    minHeight: 60,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.softLine,
  },
  decisions: { flexDirection: 'row', gap: 8 },
  person: { flexGrow: 1, flexBasis: 128, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
  name: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  pending: { ...Look.type.hint, color: Look.color.hint },
});
