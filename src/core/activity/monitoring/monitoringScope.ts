/*
 * Attaches the session's ids to crash reports, with the user id given twice: as the report's user
 * and as an extra field.
 */
import { setCrashReportingExtra, setCrashReportingUser } from '@/platform/crashReporting/crashReporting';

/** Later reports say whose session it was. */
export const setMonitoringLoggedScope = (
  userId: string | undefined,
  ownerId: string | null | undefined,
): void => {
  setCrashReportingUser(userId);
  setCrashReportingExtra('userId', userId);
  setCrashReportingExtra('ownerId', ownerId);
};

export const setMonitoringData = setCrashReportingExtra;
