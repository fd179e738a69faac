import { ServicePackageFrame } from './ServicePackageFrame';

/** Browsers have no place to unpack a course. */
export const PackageFrame = ServicePackageFrame;
