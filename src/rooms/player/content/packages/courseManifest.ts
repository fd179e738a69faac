/**
 * Reads what a package says of itself (`imsmanifest.xml`). A script of the page that plays it, as text: see `coursePage`.
 *
 * `readManifest(text)` gives the parts in the order of the table of contents, each with its address below the package's
 * folder and with what its course may ask for. A text that is no manifest has no parts.
 */
export const courseManifest = `
/** Below an element, whatever prefix the manifest gives the name. */
const findAll = (element, name) => [...element.getElementsByTagNameNS('*', name)];
const findChild = (element, name) => [...element.children].find(({ localName }) => localName.toLowerCase() === name);
const readChild = (element, name) => findChild(element, name)?.textContent.trim() || undefined;

/** Rules may stand with the part, in a collection that several parts share, or in both. */
const readSequencing = (item, root) => {
  const own = findChild(item, 'sequencing');
  const reference = own?.getAttribute('IDRef');
  const shared = reference && findAll(root, 'sequencing').find((rules) => rules.getAttribute('ID') === reference);
  const find = (element) => [own, shared].flatMap((rules) => (rules ? findAll(rules, element) : []));
  const main = find('primaryObjective');
  const measured = main.find((objective) => objective.getAttribute('satisfiedByMeasure') === 'true');
  const names = [...main, ...find('objective')].map((objective) => objective.getAttribute('objectiveID'));
  return {
    objectives: [...new Set(names.filter(Boolean))],
    passingScore: measured && (readChild(measured, 'minnormalizedmeasure') || '1.0'),
    maxTimeAllowed: find('limitConditions')[0]?.getAttribute('attemptAbsoluteDurationLimit') || undefined,
  };
};

const readThreshold = (item) => {
  const threshold = findChild(item, 'completionthreshold');
  const isMeasured = threshold?.getAttribute('completedByMeasure') === 'true';
  return isMeasured ? threshold.getAttribute('minProgressMeasure') || '1.0' : readChild(item, 'completionthreshold');
};

/** Plain pages, which never say that they have ended. */
const isAsset = (file) => [...file.attributes].some(({ localName, value }) => localName.toLowerCase() === 'scormtype' && value === 'asset');

/** Where a file lies in the package's folder, with what the table of contents adds to its address. */
const getAddress = (file, added = '') => {
  const folder = [file.parentElement.parentElement, file.parentElement, file].reduce(
    (base, element) => new URL(element.getAttribute('xml:base') || '', base).href, 'https://package/');
  const { pathname, search, hash } = new URL(file.getAttribute('href'), folder);
  const path = pathname.slice(1);
  if (added.startsWith('#')) return path + search + (hash || added);
  const parameters = added.replace(/^[?&]+/, '');
  return path + search + (parameters && (search ? '&' : '?') + parameters) + hash;
};

const readManifest = (text) => {
  const root = new DOMParser().parseFromString(text.trim(), 'text/xml').documentElement;
  const files = findAll(root, 'resource').filter((file) => file.getAttribute('href'));
  const usual = findAll(root, 'organizations')[0]?.getAttribute('default');
  const tables = findAll(root, 'organization');
  const contents = tables.find((table) => table.getAttribute('identifier') === usual) || tables[0] || root;
  const parts = findAll(contents, 'item').flatMap((item) => {
    const file = files.find((one) => one.getAttribute('identifier') === item.getAttribute('identifierref'));
    const rules = readSequencing(item, root);
    return file ? [{
      ...rules,
      id: item.getAttribute('identifier') || file.getAttribute('identifier'),
      title: readChild(item, 'title') || '',
      address: getAddress(file, item.getAttribute('parameters') || ''),
      isAsset: isAsset(file),
      launchData: readChild(item, 'datafromlms'),
      masteryScore: readChild(item, 'masteryscore'),
      timeLimitAction: readChild(item, 'timelimitaction'),
      maxTimeAllowed: readChild(item, 'maxtimeallowed') || rules.maxTimeAllowed,
      completionThreshold: readThreshold(item),
    }] : [];
  });
  // A package may come without a table of contents.
  return parts.length ? parts : files.slice(0, 1).map((file) => ({ id: 'only', title: '', address: getAddress(file) }));
};
`;
