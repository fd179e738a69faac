import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { startService } from '../../demo-service/startService.ts';
import { createDevice } from './device.mjs';
import { startPhone } from './startPhone.mjs';

/** A new phone beside a service of its own. `start` opens the app; the phone lasts from one start to the next. */
export const openRoad = async (settings = {}) => {
  const folder = mkdtempSync(path.join(tmpdir(), 'phone-'));
  const service = await startService({ port: 0 });
  const device = createDevice({ folder, service: service.url, ...settings });
  const phones = [];
  const start = async (changes = {}) => {
    const phone = await startPhone(
      Object.assign(device, { openedByLink: null, openedByMessage: null }, changes),
      settings,
    );
    phones.push(phone);
    return phone;
  };
  /** Turns one of the service's switches. */
  const turn = async (name, switches = {}) => {
    const body = JSON.stringify(switches);
    const answer = await fetch(`${service.url}/__demo/${name}`, { method: 'POST', body });
    return answer.json();
  };
  const readService = () => turn('state');
  const getProblems = () => phones.flatMap(({ diary }) => diary.problems);
  const close = async () => {
    for (const phone of phones) phone.kill();
    await service.close();
    rmSync(folder, { recursive: true, force: true });
  };
  return { device, start, turn, readService, getProblems, close };
};
