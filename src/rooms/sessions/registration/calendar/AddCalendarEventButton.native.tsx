/*
 * Adds an event to the phone's calendar through the system's form and can remove it again. The
 * state called found links the two: while it holds an event the button removes it, otherwise the
 * button adds one. An effect fills it by searching the calendar, add searches again after the form
 * has closed, and remove clears it.
 */
import {
  EntityTypes,
  type ExpoCalendar,
  type ExpoCalendarEvent,
  getCalendars,
  getDefaultCalendarSync,
  listEvents,
  requestCalendarPermissions,
} from 'expo-calendar';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { isAppActive } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import { CalendarButton } from './CalendarButton';
import { type AddCalendarEventButtonProps, type CalendarEvent, REMINDER } from './calendarEvent';

const HOUR = 3_600_000;

/** The app keeps no record of what it has added: the calendar knows. Without leave to look, nothing is found. */
const findEvent = async ({
  title,
  startDate,
  endDate,
}: CalendarEvent): Promise<ExpoCalendarEvent | undefined> => {
  try {
    const calendars = await getCalendars(EntityTypes.EVENT);
    // Searches an hour beyond both ends: for an event from 09:00 to 10:00, the span from 08:00 to
    // 11:00. Within it the title alone decides, so an event that was moved slightly is still
    // found.
    const from = new Date(startDate.getTime() - HOUR);
    const to = new Date(endDate.getTime() + HOUR);
    return (await listEvents(calendars, from, to)).find((event) => event.title === title);
  } catch {
    return undefined;
  }
};

/** Only iOS knows which calendar new events go to. */
const getUsualCalendar = async (): Promise<ExpoCalendar> => {
  if (Platform.OS === 'ios') return getDefaultCalendarSync();
  const calendars = (await getCalendars(EntityTypes.EVENT)).filter((one) => one.allowsModifications);
  // Only calendars that can be written to are left at this point. The primary one is preferred,
  // then the first; with none the error reaches add, which shows a toast.
  const calendar = calendars.find((one) => one.isPrimary) ?? calendars[0];
  if (!calendar) throw new Error('The phone has no calendar that can be written to');
  return calendar;
};

const addEvent = async (event: CalendarEvent): Promise<boolean> => {
  // A refusal is not an error: it gives false, and add then ends without a toast.
  const { granted } = await requestCalendarPermissions();
  if (!granted) return false;
  // A negative offset puts the alarm before the start of the event.
  const alarms = [{ relativeOffset: -REMINDER }];
  const { action } = await (await getUsualCalendar()).addEventWithForm({ ...event, alarms });
  return action === 'saved' || action === 'done';
};

/** Opens the system's form for the event, and offers to take it out again once it is in the calendar. */
export const AddCalendarEventButton = ({ event, label }: AddCalendarEventButtonProps) => {
  const t = useTranslate();
  const [found, setFound] = useState<ExpoCalendarEvent>();
  const isActive = useAppSelector(isAppActive);
  // The same contents give the same text even if the parent passes a new object on each render.
  // With the object itself as dependency, the effect would search the calendar after each of those
  // renders.
  const key = JSON.stringify(event);

  useEffect(() => {
    // Searches anew whenever the app becomes active, as the calendar may have changed in the
    // meantime.
    if (!isActive) return undefined;
    // Each run of the effect has its own flag. The cleanup sets it, so a slow answer for an
    // earlier event can't overwrite a newer one or arrive after unmounting.
    let isGone = false;
    // JSON has turned the dates into strings; findEvent calls getTime on them, so they are made
    // into Date objects again.
    const { startDate, endDate, ...texts } = JSON.parse(key);
    findEvent({ ...texts, startDate: new Date(startDate), endDate: new Date(endDate) }).then((result) => {
      if (!isGone) setFound(result);
    });
    return () => {
      isGone = true;
    };
  }, [key, isActive]);

  const add = async (): Promise<void> => {
    try {
      if (!(await addEvent(event))) return;
      // The form's answer doesn't include the event, which remove needs in order to delete it, so
      // it is looked up.
      const added = await findEvent(event);
      setFound(added);
      // Some systems only tell that the form was closed.
      if (added) defaultSuccessToast({ text: t('global-user:calendarEvents.saveEventSuccess') });
    } catch {
      defaultErrorToast({ text: t('global-user:calendarEvents.saveEventError') });
    }
  };
  const remove = async (): Promise<void> => {
    try {
      // If this fails, found keeps its value and the button goes on offering the removal.
      await found?.delete();
      setFound(undefined);
      defaultSuccessToast({ text: t('global-user:calendarEvents.removeEventSuccess') });
    } catch {
      defaultErrorToast({ text: t('global-user:calendarEvents.removeEventError') });
    }
  };
  return found ? (
    <CalendarButton label={t('global-user:calendarEvents.removeEvent')} onPress={remove} />
  ) : (
    <CalendarButton label={label} onPress={add} />
  );
};
