import { courseModel } from './courseModel';

/**
 * The interface of packaged courses, in both versions of their standard, as a script of the page that plays them
 * (`coursePage`). It is text because it runs there, not here: beside the course, which asks and is answered at once.
 *
 * `createCourseInterfaces({ known, learner, isReview, part, tell })` gives `API` and `API_1484_11`. `known` holds the values
 * of earlier sittings by the names of the standard, as `recall` makes them of the learner's record. `part` is what the
 * manifest says (`courseManifest`). `tell` hears what the course does: `{ method, element, value }`.
 */
export const courseInterface = String.raw`${courseModel}
/** Seconds, written in either version's way. */
const readTime = (text) => {
  const clockTime = /^(\d+):(\d+):([\d.]+)$/.exec(text);
  const parts = /^P(?:(\d+)Y)?(?:(\d+)M)?(?:(\d+)D)?(?:T(?:(\d+)H)?(?:(\d+)M)?(?:([\d.]+)S)?)?$/.exec(text);
  const [years, months, days, hours, minutes, seconds] = (clockTime ? [0, 0, 0, ...clockTime.slice(1)] : (parts || []).slice(1))
    .map((value) => Number(value) || 0);
  return parts || clockTime ? (((years * 365 + months * 30 + days) * 24 + hours) * 60 + minutes) * 60 + seconds : 0;
};
const splitTime = (total) => {
  const hundredths = Math.round(total * 100);
  return [Math.floor(hundredths / 360000), Math.floor(hundredths / 6000) % 60, (hundredths % 6000) / 100];
};
const writeSpan = (total) => {
  const [hours, minutes, seconds] = splitTime(total);
  return String(hours).padStart(4, '0') + ':' + String(minutes).padStart(2, '0') + ':' + seconds.toFixed(2).padStart(5, '0');
};
const writeDuration = (total) => {
  const [hours, minutes, seconds] = splitTime(total);
  return 'PT' + (hours ? hours + 'H' : '') + (minutes ? minutes + 'M' : '') + (seconds || !(hours || minutes) ? seconds + 'S' : '');
};

/** Records in lists as single values: [{ id: 'a' }] is { 'name.0.id': 'a' }. */
const spread = (name, value) =>
  typeof value === 'object' && value !== null
    ? Object.assign({}, ...Object.entries(value).map(([inner, content]) => spread(name + '.' + inner, content)))
    : { [name]: value };

/** What the learner's record says, by the names of both versions. */
const recall = (tracking) => {
  if (!tracking) return undefined;
  const { completion, score } = tracking;
  const scaled = score && typeof score.scaled === 'number' ? score.scaled : undefined;
  const known = {
    'cmi.core.lesson_location': tracking.lesson_location, 'cmi.location': tracking.lesson_location || undefined,
    'cmi.suspend_data': tracking.suspend_data || undefined,
    'cmi.core.lesson_status': completion,
    'cmi.completion_status': ['passed', 'failed'].includes(completion) ? 'completed' : completion,
    'cmi.success_status': tracking.success,
    'cmi.progress_measure': tracking.progression,
    'cmi.core.score.raw': scaled === undefined ? undefined : Math.round(scaled * 10000) / 100,
    'cmi.score.scaled': scaled,
    'cmi.total_time': tracking.total_time || tracking.session_time,
    ...spread('cmi.objectives', tracking.objectives || []),
    ...spread('cmi.interactions', tracking.interactions || []),
  };
  return Object.fromEntries(Object.entries(known).filter(([, value]) => value !== undefined && value !== null));
};

// What each version answers to the same mistake.
const OLD_ERRORS = {
  0: 'No error', 101: 'General exception', 201: 'Invalid argument error', 202: 'Element cannot have children',
  203: 'Element not an array. Cannot have count', 301: 'Not initialized', 401: 'Not implemented error',
  402: 'Invalid set value, element is a keyword', 403: 'Element is read only', 404: 'Element is write only',
  405: 'Incorrect data type',
};
const NEW_ERRORS = {
  0: 'No Error', 101: 'General Exception', 102: 'General Initialization Failure', 103: 'Already Initialized',
  104: 'Content Instance Terminated', 111: 'General Termination Failure', 112: 'Termination Before Initialization',
  113: 'Termination After Termination', 122: 'Retrieve Data Before Initialization', 123: 'Retrieve Data After Termination',
  132: 'Store Data Before Initialization', 133: 'Store Data After Termination', 142: 'Commit Before Initialization',
  143: 'Commit After Termination', 201: 'General Argument Error', 301: 'General Get Failure', 351: 'General Set Failure',
  391: 'General Commit Failure', 401: 'Undefined Data Model Element', 402: 'Unimplemented Data Model Element',
  403: 'Data Model Element Value Not Initialized', 404: 'Data Model Element Is Read Only',
  405: 'Data Model Element Is Write Only', 406: 'Data Model Element Type Mismatch',
  407: 'Data Model Element Value Out Of Range', 408: 'Data Model Dependency Not Established',
};
const OLD_CODES = {
  again: 101, gone: 101, early: { end: 301, get: 301, set: 301, commit: 301 }, late: { end: 301, get: 301, set: 301, commit: 301 },
  argument: 201, unknown: 201, nameless: { get: 201, set: 201 }, row: { get: 201, set: 201 }, noChildren: 202, noCount: 203,
  keyword: 402, readOnly: 403, writeOnly: 404, type: 405, range: 405,
};
const NEW_CODES = {
  again: 103, gone: 104, early: { end: 112, get: 122, set: 132, commit: 142 }, late: { end: 113, get: 123, set: 133, commit: 143 },
  argument: 201, unknown: 401, nameless: { get: 301, set: 351 }, row: { get: 301, set: 351 }, noChildren: 301, noCount: 301,
  keyword: 404, readOnly: 404, writeOnly: 405, type: 406, range: 407, unset: 403, dependency: 408, taken: 351,
};

/** Seconds in which nobody reads a course that says nothing: whoever leaves so soon has only looked in. */
const GLANCE = 10;

/**
 * One version of the interface. "names" tells what it calls the status and the exit, and what "judge" may decide in place of
 * the course; "isMeasured" whether the score that the manifest asks for has come.
 */
const createInterface = ({ model, codes, errors, known, names, isMeasured, judge, tell }) => {
  const values = new Map();
  const written = new Set();
  let state = 'early';
  let lastError = 0;
  let openedAt = 0;
  const fail = (code, answer) => {
    lastError = code;
    return answer;
  };
  const done = (answer) => fail(0, answer);
  // An empty text belongs there. Many courses leave it out, and mean the same.
  const isBlank = (argument) => argument === '' || argument === undefined || argument === null;
  const patternOf = (name) => name.replace(/\.\d+(?=\.|$)/g, '.n').replace(/\{target=[^}]+\}$/, '{target}');
  const lists = new Set(
    Object.keys(model).flatMap((name) => [...name.matchAll(/\.n(?=\.)/g)].map(({ index }) => name.slice(0, index))),
  );

  // Lists. Their rows follow each other without a gap; a new one may be begun only where writing is meant.
  const findRows = (list) =>
    [...values.keys()].filter((name) => name.startsWith(list + '.')).map((name) => Number.parseInt(name.slice(list.length + 1), 10));
  const count = (list) => Math.max(-1, ...findRows(list)) + 1;
  const hasRow = (name, extra) =>
    [...name.matchAll(/\.(\d+)(?=\.|$)/g)].every(({ index, 1: row }) => Number(row) < count(name.slice(0, index)) + extra);
  const findType = (name) => values.get(name.replace(/^(cmi\.interactions\.\d+)\..*/, '$1.type'));
  /** The newer version wants a name first, and the type of a question before its answers. */
  const isTooEarly = (name) => {
    const [, row, field] = /^(cmi\.(?:interactions|objectives)\.\d+\.)(\w+)/.exec(name) || [];
    if (!codes.dependency || !row || field === 'id') return false;
    return !values.has(row + 'id') || (/response/.test(field) && !findType(name));
  };
  /** It also wants each thing said once: no name twice in a list, no second answer where one alone is right. */
  const isTaken = (name, value) => {
    const [, list, row, field] = /^(.+)\.(\d+)\.(id|pattern)$/.exec(name) || [];
    if (!codes.taken || !list || list === 'cmi.interactions') return false;
    if (list === 'cmi.objectives' && values.has(name)) return values.get(name) !== value;
    if (field === 'pattern' && SINGLE.includes(findType(name))) return Number(row) > 0;
    return findRows(list).some((other) => other !== Number(row) && values.get(list + '.' + other + '.' + field) === value);
  };

  const findMistake = (name, method) => {
    if (!name) return codes.nameless[method];
    const [, owner, keyword] = /^(.*)\.(_children|_count)$/.exec(name) || [];
    const pattern = patternOf(owner || '');
    if (!Object.keys(model).some((other) => other === pattern || other.startsWith(pattern + '.'))) return codes.unknown;
    if (method === 'set') return codes.keyword;
    return keyword === '_count' ? codes.noCount : codes.noChildren;
  };
  const write = (element, value) => {
    written.add(element);
    values.set(element, value);
    tell({ method: 'set', element, value: judge(element, values) ?? value });
  };

  for (const [name, value] of Object.entries(known)) {
    const [use, check] = model[patternOf(name)] || [];
    if (name.startsWith('cmi.interactions.') ? use : use === 'rw' && check(String(value)) === true) values.set(name, String(value));
  }

  const initialize = (argument) => {
    if (!isBlank(argument)) return fail(codes.argument, 'false');
    if (state !== 'early') return fail(state === 'open' ? codes.again : codes.gone, 'false');
    state = 'open';
    openedAt = Date.now();
    tell({ method: 'initialize' });
    return done('true');
  };
  const get = (given) => {
    const name = isBlank(given) ? '' : String(given);
    if (state !== 'open') return fail(codes[state].get, '');
    const list = /^(.*)\._count$/.exec(name);
    if (list && lists.has(patternOf(list[1])) && hasRow(list[1], 0)) return done(String(count(list[1])));
    const [use, , usual] = model[patternOf(name)] || [];
    if (!use) return fail(findMistake(name, 'get'), '');
    if (use === 'w') return fail(codes.writeOnly, '');
    if (!hasRow(name, 0)) return fail(codes.row.get, '');
    const value = judge(name, values) ?? values.get(name) ?? (typeof usual === 'function' ? usual(name) : usual);
    return value === undefined ? fail(codes.unset || 0, '') : done(value);
  };
  const set = (given, content) => {
    const name = isBlank(given) ? '' : String(given);
    const value = String(content);
    if (state !== 'open') return fail(codes[state].set, 'false');
    const [use, check] = model[patternOf(name)] || [];
    const isKeyword = /\._(children|count|version)$/.test(name);
    if (isKeyword && (use || lists.has(patternOf(name.replace(/\._count$/, ''))))) return fail(codes.keyword, 'false');
    if (!use) return fail(findMistake(name, 'set'), 'false');
    if (use === 'r') return fail(codes.readOnly, 'false');
    if (!hasRow(name, 1)) return fail(codes.row.set, 'false');
    if (isTooEarly(name)) return fail(codes.dependency, 'false');
    const isFitting = check(value, findType(name));
    if (isFitting !== true) return fail(isFitting === 'range' ? codes.range : codes.type, 'false');
    if (isTaken(name, value)) return fail(codes.taken, 'false');
    write(name, name === 'cmi.comments' ? (values.get(name) || '') + value : value);
    return done('true');
  };
  const commit = (argument) => {
    if (!isBlank(argument)) return fail(codes.argument, 'false');
    if (state !== 'open') return fail(codes[state].commit, 'false');
    tell({ method: 'commit' });
    return done('true');
  };
  const terminate = (argument) => {
    if (!isBlank(argument)) return fail(codes.argument, 'false');
    if (state !== 'open') return fail(codes[state].end, 'false');
    const isSuspended = values.get(names.exit) === 'suspend';
    const isGlance = !written.size && Date.now() - openedAt < GLANCE * 1000;
    // A course that ends without a word about it is completed, unless it means to go on another time or owes a score.
    if (!written.has(names.status) && !isSuspended && !isGlance && isMeasured(values)) write(names.status, 'completed');
    for (const element of isSuspended ? [] : names.judged) {
      const value = judge(element, values, true);
      if (value) tell({ method: 'set', element, value });
    }
    state = 'late';
    tell({ method: 'terminate' });
    return done('true');
  };
  const explain = (code) => errors[code] || '';
  return {
    initialize, get, set, commit, terminate, explain, getLastError: () => String(lastError),
    diagnose: (code) => explain(isBlank(code) ? lastError : code),
  };
};


const createCourseInterfaces = ({ known, learner, isReview, part = {}, tell }) => {
  const { masteryScore, passingScore, completionThreshold, objectives = [] } = part;
  const formerTime = readTime(known && known['cmi.total_time']);
  const start = { learner, isReview, entry: known ? 'resume' : 'ab-initio', part };
  const sum = (report) => {
    tell(report);
    if (/^cmi\.(core\.)?session_time$/.test(report.element))
      tell({ method: 'set', element: 'cmi.total_time', value: writeDuration(formerTime + readTime(report.value)) });
  };

  const old = createInterface({
    model: createOldModel({ ...start, totalTime: writeSpan(formerTime) }),
    codes: OLD_CODES, errors: OLD_ERRORS, known: known || {}, tell: sum,
    names: { status: 'cmi.core.lesson_status', exit: 'cmi.core.exit', judged: ['cmi.core.lesson_status'] },
    isMeasured: (values) => !masteryScore || Boolean(values.get('cmi.core.score.raw')),
    // A score that the manifest asks for is compared when the course ends.
    judge: (name, values, isEnd) => {
      const score = values.get('cmi.core.score.raw');
      const isJudged = isEnd && masteryScore && score && values.get('cmi.core.lesson_status') !== 'incomplete';
      return isJudged ? (Number(score) >= Number(masteryScore) ? 'passed' : 'failed') : undefined;
    },
  });

  // The objectives of the manifest stand first, and the app hears their names with the first word about any.
  const earlier = known || {};
  const ids = Object.keys(earlier).filter((name) => /^cmi\.objectives\.\d+\.id$/.test(name)).map((name) => earlier[name]);
  ids.push(...objectives.filter((id) => !ids.includes(id)));
  const named = Object.fromEntries(ids.map((id, row) => ['cmi.objectives.' + row + '.id', id]));
  let areNamed = false;
  const name = (report) => {
    if (!areNamed && /^cmi\.objectives\./.test(report.element)) {
      areNamed = true;
      for (const [element, value] of Object.entries(named)) tell({ method: 'set', element, value });
    }
    sum(report);
  };
  const recent = createInterface({
    model: createNewModel({ ...start, totalTime: writeDuration(formerTime) }),
    codes: NEW_CODES, errors: NEW_ERRORS, known: { ...earlier, ...named }, tell: name,
    names: { status: 'cmi.completion_status', exit: 'cmi.exit', judged: ['cmi.completion_status', 'cmi.success_status'] },
    isMeasured: (values) => !passingScore || values.has('cmi.score.scaled'),
    judge: (element, values) => {
      const [measure, needed, yes, no] = {
        'cmi.success_status': ['cmi.score.scaled', passingScore, 'passed', 'failed'],
        'cmi.completion_status': ['cmi.progress_measure', completionThreshold, 'completed', 'incomplete'],
      }[element] || [];
      return needed && values.has(measure) ? (Number(values.get(measure)) >= Number(needed) ? yes : no) : undefined;
    },
  });

  return {
    API: {
      LMSInitialize: old.initialize, LMSGetValue: old.get, LMSSetValue: old.set, LMSCommit: old.commit,
      LMSFinish: old.terminate, LMSGetLastError: old.getLastError, LMSGetErrorString: old.explain, LMSGetDiagnostic: old.diagnose,
    },
    API_1484_11: {
      Initialize: recent.initialize, GetValue: recent.get, SetValue: recent.set, Commit: recent.commit,
      Terminate: recent.terminate, GetLastError: recent.getLastError, GetErrorString: recent.explain, GetDiagnostic: recent.diagnose,
    },
  };
};
`;
