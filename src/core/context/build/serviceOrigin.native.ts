/** A phone reaches the service by an address of the build; this one serves an emulator on the same machine. */
export const getServiceOrigin = (): string => 'http://localhost:4010';
