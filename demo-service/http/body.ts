/*
 * Turns the body of a request into named fields: the bytes are gathered under a size limit, and
 * their text is then read as a form or as JSON, depending on the content type. A body that is too
 * large or malformed ends in a `Refusal` with a status.
 */
import type { IncomingMessage } from 'node:http';
import type { Fields } from '../data';
import { Refusal } from './refusal';

const LIMIT = 200_000_000;

export const readBytes = async (request: IncomingMessage): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // Checked before the push, so the list holds at most `LIMIT` bytes.
    if (size > LIMIT) throw new Refusal(413, { message: 'That is too much' });
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

/** `fields[site]=Paris` is the field `site` of `fields`. */
const readForm = (text: string): Fields => {
  const fields: Fields = {};
  for (const [name, value] of new URLSearchParams(text)) {
    const nested = /^(\w+)\[([^\]]+)\]$/.exec(name);
    // `a[x]=1&a[y]=2` becomes `{ a: { x: '1', y: '2' } }`, because the earlier keys are spread in
    // first.
    if (!nested?.[1] || !nested[2]) fields[name] = value;
    else fields[nested[1]] = { ...(fields[nested[1]] as Fields), [nested[2]]: value };
  }
  return fields;
};

/** A list is given as the field `items`. */
export const parseBody = (text: string, type = ''): Fields => {
  if (!text) return {};
  if (type.includes('x-www-form-urlencoded')) return readForm(text);
  let body: unknown;
  try {
    body = JSON.parse(text);
  } catch {
    throw new Refusal(400, { message: 'The body is no JSON' });
  }
  if (Array.isArray(body)) return { items: body };
  return typeof body === 'object' && body !== null ? (body as Fields) : {};
};
