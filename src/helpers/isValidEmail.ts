const LOCAL_PART = /^[^\s@<>()[\]\\,;:"]+$/;
const DOMAIN_LABEL = /^[\p{L}\p{N}]([\p{L}\p{N}-]*[\p{L}\p{N}])?$/u;
const MAX_LENGTH = 254;

/** A name, an at-sign and a domain of at least two parts, as every mail service gives them out. */
export const isValidEmail = (text: string | null | undefined): boolean => {
  if (!text || text.length > MAX_LENGTH) return false;
  const [name = '', domain = '', ...rest] = text.split('@');
  if (rest.length || !LOCAL_PART.test(name) || /^\.|\.\.|\.$/.test(name)) return false;
  const labels = domain.split('.');
  return (
    labels.length > 1 && (labels.at(-1)?.length ?? 0) > 1 && labels.every((label) => DOMAIN_LABEL.test(label))
  );
};
