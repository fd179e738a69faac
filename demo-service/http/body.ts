import type { IncomingMessage } from 'node:http';
import type { Fields } from '../data';

const LIMIT = 60_000_000;

export const readBytes = async (request: IncomingMessage): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > LIMIT) throw new Error('Too long');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

/** `fields[site]=Paris` is the field `site` of `fields`. */
const readForm = (text: string): Fields => {
  const fields: Fields = {};
  for (const [name, value] of new URLSearchParams(text)) {
    const nested = /^(\w+)\[([\w-]+)\]$/.exec(name);
    if (!nested?.[1] || !nested[2]) fields[name] = value;
    else fields[nested[1]] = { ...(fields[nested[1]] as Fields), [nested[2]]: value };
  }
  return fields;
};

export const parseBody = (text: string, type = ''): Fields => {
  if (!text) return {};
  if (type.includes('x-www-form-urlencoded')) return readForm(text);
  try {
    const body = JSON.parse(text);
    return typeof body === 'object' && body !== null ? body : {};
  } catch {
    return {};
  }
};
