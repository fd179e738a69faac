import { setCrashReportingExtra, setCrashReportingUser } from '@/platform/crashReporting/crashReporting';

/** Later reports say whose session it was. */
export const setMonitoringLoggedScope = (
  userId: string | undefined,
  ownerMemberId: string | null | undefined,
): void => {
  setCrashReportingUser(userId);
  setCrashReportingExtra('ownerMemberId', ownerMemberId);
};

export const setMonitoringData = setCrashReportingExtra;
