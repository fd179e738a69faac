import { debugEmailDomains } from '@/core/context/build/buildParameters';
import type { Person } from '@/core/model/records/people';

/** People of the makers and their testers, who are shown what support needs to know. */
export const isDebugUser = ({ email }: Partial<Person>): boolean =>
  debugEmailDomains.some((domain) => email?.includes(domain));
