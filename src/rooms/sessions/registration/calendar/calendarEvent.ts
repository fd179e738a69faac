export interface CalendarEvent {
  readonly title: string;
  readonly startDate: Date;
  readonly endDate: Date;
  readonly location?: string;
  readonly notes?: string;
}

export interface AddCalendarEventButtonProps {
  readonly event: CalendarEvent;
  readonly label: string;
}

/** How long before the start the user is reminded, in minutes. */
export const REMINDER = 60;
