import type { IncomingMessage } from 'node:http';

const OWN_HOSTS: readonly string[] = ['localhost', '127.0.0.1'];
const HOSTNAME = /^(?:https?:\/\/)?([^/:]+)/;

/**
 * A web page that a developer visits could ask this service too, and read or fill what lies here. Pages of this machine
 * may, and those that come from the address that they ask.
 */
export const isKnownPage = ({ headers: { origin, host } }: IncomingMessage): boolean => {
  const [, page = ''] = HOSTNAME.exec(origin ?? '') ?? [];
  return !origin || OWN_HOSTS.includes(page) || page === HOSTNAME.exec(host ?? '')?.[1];
};
