/**
 * Copies any value while blanking what looks secret: strings by pattern, fields by their name.
 * Objects and lists are walked recursively, and `depth` and the length limit keep the copy small.
 */
const SECRET_FIELD = /token|password|authorization|secret|^code$|e-?mail|login|^key$/i;
/**
 * The groups hold what stays in front of the blank: `token=abc&next=1` becomes
 * `token=[removed]&next=1`. A mail address fills neither group and goes whole.
 */
const SECRET_IN_TEXT = /((?:token|password|code|email)=)[^&\s]+|(Bearer )\S+|[\w.+-]+@[\w-]+\.[\w.]+/gi;
const BLANK = '[removed]';

/** A copy without passwords, tokens, codes and addresses: reports and consoles are read by others. */
export const withoutSecrets = (value: unknown, depth = 0): unknown => {
  if (typeof value === 'string') {
    return value.replace(
      SECRET_IN_TEXT,
      (_match, name?: string, bearer?: string) => `${name ?? bearer ?? ''}${BLANK}`,
    );
  }
  if (typeof value !== 'object' || value === null) return value;
  if (depth > 4) return '…';
  // The message and stack of an error are not enumerable, so `Object.entries` would miss them.
  if (value instanceof Error) {
    return withoutSecrets({ name: value.name, message: value.message, stack: value.stack }, depth + 1);
  }
  if (Array.isArray(value)) return value.slice(0, 20).map((entry) => withoutSecrets(entry, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [
      key,
      SECRET_FIELD.test(key) && entry ? BLANK : withoutSecrets(entry, depth + 1),
    ]),
  );
};
