/**
 * Finds a package's starting file by searching the manifest's tags with patterns instead of
 * parsing it: default table of contents, first entry with a reference, then the resource of that
 * name.
 */
const readAttribute = (tag: string, name: string): string | undefined =>
  new RegExp(String.raw`\s${name}\s*=\s*["']([^"']*)["']`, 'i').exec(tag)?.[1]?.replaceAll('&amp;', '&');

const findTags = (text: string, name: string): readonly string[] =>
  text.match(new RegExp(String.raw`<(?:[\w-]+:)?${name}\b[^>]*>`, 'gi')) ?? [];

/** The file that a package's manifest starts with: the one of the first entry in its table of contents. */
export const findFirstPart = (manifest: string): string | undefined => {
  const usual = readAttribute(findTags(manifest, 'organizations')[0] ?? '', 'default');
  const contents = findTags(manifest, 'organization').find(
    (tag) => readAttribute(tag, 'identifier') === usual,
  );
  const entries = findTags(manifest.slice(contents ? manifest.indexOf(contents) : 0), 'item');
  const wanted = entries.map((entry) => readAttribute(entry, 'identifierref')).find(Boolean);
  const resources = findTags(manifest, 'resource');
  // Where no resource has the wanted identifier, the first one with a href is taken; without
  // either, the result is undefined.
  const resource =
    resources.find((tag) => readAttribute(tag, 'identifier') === wanted) ??
    resources.find((tag) => readAttribute(tag, 'href'));
  return resource && readAttribute(resource, 'href');
};
