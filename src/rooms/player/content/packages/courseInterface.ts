/**
 * The interface of packaged courses, in both versions of their standard, as the script of the page that plays them
 * (`coursePage`). It is text because it runs there, not here: beside the course, which asks and is answered at once.
 *
 * `createCourseInterfaces(tracking, learner, isReview, tell)` gives `API` and `API_1484_11`. `tell` hears what the course
 * does: `{ method, element, value }`.
 *
 * Texts longer than the standard's limits are taken all the same: courses write them, and would lose their place.
 */
export const courseInterface = String.raw`
const createCourseInterfaces = (tracking, learner, isReview, tell) => {
  const isNumber = (text) => /^-?\d*\.?\d+$/.test(text);
  const anyText = () => true;
  const numeric = (low, high) => (text) => isNumber(text) && (Number(text) < low || Number(text) > high ? 'range' : true);
  const blankOr = (check) => (text) => text === '' || check(text);
  const oneOf = (words) => (text) => words.split(',').includes(text);
  const like = (pattern) => (text) => pattern.test(text);
  const integer = (low, high) => (text) => /^-?\d+$/.test(text) && numeric(low, high)(text);

  const identifier = like(/^\S+$/);
  const span = like(/^\d{2,4}:[0-5]\d:[0-5]\d(\.\d{1,2})?$/);
  const clock = like(/^([01]\d|2[0-3]):[0-5]\d:[0-5]\d(\.\d{1,2})?$/);
  const duration = like(/^P(?=.)(\d+Y)?(\d+M)?(\d+D)?(T(?=.)(\d+H)?(\d+M)?(\d+(\.\d{1,2})?S)?)?$/);
  const moment = like(/^(19[7-9]\d|20[0-3]\d)(-(0[1-9]|1[0-2])(-(0[1-9]|[12]\d|3[01])(T([01]\d|2[0-3])(:[0-5]\d(:[0-5]\d(\.\d{1,2}(Z|[+-]\d\d(:\d\d)?)?)?)?)?)?)?)?$/);
  const language = like(/^([a-zA-Z]{2,3}|[ix])?(-[\w-]+)?$/);

  // Each element: who may use it ("r" read, "w" write), what it takes, and what it says before anything was written.
  const says = (value) => ['r', anyText, value];
  const score = (name, check) => ({
    [name + '._children']: says('raw,min,max'),
    [name + '.raw']: ['rw', check, ''], [name + '.min']: ['rw', check, ''], [name + '.max']: ['rw', check, ''],
  });
  const known = tracking || {};
  const isBack = Boolean(tracking);
  const location = known.lesson_location || '';
  const scaled = known.score && typeof known.score.scaled === 'number' ? known.score.scaled : undefined;
  const percent = scaled === undefined ? '' : String(Math.round(scaled * 10000) / 100);
  const resumed = (value, words, usual) => (words.split(',').includes(value) ? value : usual);

  const OLD_STATES = 'passed,completed,failed,incomplete,browsed';
  const percentage = blankOr(numeric(0, 100));
  const older = {
    'cmi._version': says('3.4'),
    'cmi.core._children': says('student_id,student_name,lesson_location,credit,lesson_status,entry,score,total_time,lesson_mode,exit,session_time'),
    'cmi.core.student_id': says(learner.id),
    'cmi.core.student_name': says(learner.name),
    'cmi.core.lesson_location': ['rw', anyText, location],
    'cmi.core.credit': says(isReview ? 'no-credit' : 'credit'),
    'cmi.core.lesson_status': ['rw', oneOf(OLD_STATES), resumed(known.completion, OLD_STATES, 'not attempted')],
    'cmi.core.entry': says(isBack ? 'resume' : 'ab-initio'),
    ...score('cmi.core.score', percentage),
    'cmi.core.score.raw': ['rw', percentage, percent],
    'cmi.core.total_time': says('0000:00:00.00'),
    'cmi.core.lesson_mode': says(isReview ? 'review' : 'normal'),
    'cmi.core.exit': ['w', oneOf('time-out,suspend,logout,')],
    'cmi.core.session_time': ['w', span],
    'cmi.suspend_data': ['rw', anyText, known.suspend_data || ''],
    'cmi.launch_data': says(''),
    'cmi.comments': ['rw', anyText, ''],
    'cmi.comments_from_lms': says(''),
    'cmi.objectives._children': says('id,score,status'),
    'cmi.objectives.n.id': ['rw', identifier, ''],
    ...score('cmi.objectives.n.score', percentage),
    'cmi.objectives.n.status': ['rw', oneOf(OLD_STATES + ',not attempted'), 'not attempted'],
    'cmi.student_data._children': says('mastery_score,max_time_allowed,time_limit_action'),
    'cmi.student_data.mastery_score': says(''),
    'cmi.student_data.max_time_allowed': says(''),
    'cmi.student_data.time_limit_action': says('continue,no message'),
    'cmi.student_preference._children': says('audio,language,speed,text'),
    'cmi.student_preference.audio': ['rw', integer(-1, 100), '0'],
    'cmi.student_preference.language': ['rw', anyText, ''],
    'cmi.student_preference.speed': ['rw', integer(-100, 100), '0'],
    'cmi.student_preference.text': ['rw', integer(-1, 1), '0'],
    'cmi.interactions._children': says('id,objectives,time,type,correct_responses,weighting,student_response,result,latency'),
    'cmi.interactions.n.id': ['w', identifier],
    'cmi.interactions.n.objectives.n.id': ['w', identifier],
    'cmi.interactions.n.time': ['w', clock],
    'cmi.interactions.n.type': ['w', oneOf('true-false,choice,fill-in,matching,performance,sequencing,likert,numeric')],
    'cmi.interactions.n.correct_responses.n.pattern': ['w', anyText],
    'cmi.interactions.n.weighting': ['w', isNumber],
    'cmi.interactions.n.student_response': ['w', anyText],
    'cmi.interactions.n.result': ['w', (text) => isNumber(text) || oneOf('correct,wrong,unanticipated,neutral')(text)],
    'cmi.interactions.n.latency': ['w', span],
  };

  const COMPLETION = 'completed,incomplete,not attempted,unknown';
  const SUCCESS = 'passed,failed,unknown';
  const newScore = (name, reached) => ({
    [name + '._children']: says('scaled,raw,min,max'),
    [name + '.scaled']: ['rw', numeric(-1, 1), reached],
    [name + '.raw']: ['rw', isNumber], [name + '.min']: ['rw', isNumber], [name + '.max']: ['rw', isNumber],
  });
  const comments = (name, use) => ({
    [name + '._children']: says('comment,location,timestamp'),
    [name + '.n.comment']: [use, anyText], [name + '.n.location']: [use, anyText], [name + '.n.timestamp']: [use, moment],
  });
  const newer = {
    'cmi._version': says('1.0'),
    ...comments('cmi.comments_from_learner', 'rw'),
    ...comments('cmi.comments_from_lms', 'r'),
    'cmi.completion_status': ['rw', oneOf(COMPLETION), resumed(known.completion, COMPLETION, 'unknown')],
    'cmi.completion_threshold': says(undefined),
    'cmi.credit': says(isReview ? 'no-credit' : 'credit'),
    'cmi.entry': says(isBack ? 'resume' : 'ab-initio'),
    'cmi.exit': ['w', oneOf('time-out,suspend,logout,normal,')],
    'cmi.interactions._children': says('id,type,objectives,timestamp,correct_responses,weighting,learner_response,result,latency,description'),
    'cmi.interactions.n.id': ['rw', identifier],
    'cmi.interactions.n.type': ['rw', oneOf('true-false,choice,fill-in,long-fill-in,matching,performance,sequencing,likert,numeric,other')],
    'cmi.interactions.n.objectives.n.id': ['rw', identifier],
    'cmi.interactions.n.timestamp': ['rw', moment],
    'cmi.interactions.n.correct_responses.n.pattern': ['rw', anyText],
    'cmi.interactions.n.weighting': ['rw', isNumber],
    'cmi.interactions.n.learner_response': ['rw', anyText],
    'cmi.interactions.n.result': ['rw', (text) => isNumber(text) || oneOf('correct,incorrect,unanticipated,neutral')(text)],
    'cmi.interactions.n.latency': ['rw', duration],
    'cmi.interactions.n.description': ['rw', anyText],
    'cmi.launch_data': says(undefined),
    'cmi.learner_id': says(learner.id),
    'cmi.learner_name': says(learner.name),
    'cmi.learner_preference._children': says('audio_level,language,delivery_speed,audio_captioning'),
    'cmi.learner_preference.audio_level': ['rw', numeric(0, Infinity), '1'],
    'cmi.learner_preference.language': ['rw', language, ''],
    'cmi.learner_preference.delivery_speed': ['rw', numeric(0, Infinity), '1'],
    'cmi.learner_preference.audio_captioning': ['rw', oneOf('-1,0,1'), '0'],
    'cmi.location': ['rw', anyText, location || undefined],
    'cmi.max_time_allowed': says(undefined),
    'cmi.mode': says(isReview ? 'review' : 'normal'),
    'cmi.objectives._children': says('id,score,success_status,completion_status,progress_measure,description'),
    'cmi.objectives.n.id': ['rw', identifier],
    ...newScore('cmi.objectives.n.score'),
    'cmi.objectives.n.success_status': ['rw', oneOf(SUCCESS), 'unknown'],
    'cmi.objectives.n.completion_status': ['rw', oneOf(COMPLETION), 'unknown'],
    'cmi.objectives.n.progress_measure': ['rw', numeric(0, 1)],
    'cmi.objectives.n.description': ['rw', anyText],
    'cmi.progress_measure': ['rw', numeric(0, 1), known.progression === undefined ? undefined : String(known.progression)],
    'cmi.scaled_passing_score': says(undefined),
    ...newScore('cmi.score', scaled === undefined ? undefined : String(scaled)),
    'cmi.session_time': ['w', duration],
    'cmi.success_status': ['rw', oneOf(SUCCESS), resumed(known.success, SUCCESS, 'unknown')],
    'cmi.suspend_data': ['rw', anyText, known.suspend_data],
    'cmi.time_limit_action': says('continue,no message'),
    'cmi.total_time': says('PT0S'),
    'adl.nav.request': ['rw', like(/^(continue|previous|exit|exitAll|abandon|abandonAll|suspendAll|_none_|\{target=[^}]+\}(choice|jump))$/), '_none_'],
    'adl.nav.request_valid.continue': says('unknown'),
    'adl.nav.request_valid.previous': says('unknown'),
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
    keyword: 404, readOnly: 404, writeOnly: 405, type: 406, range: 407, unset: 403, dependency: 408,
  };

  const create = (model, codes, errors, status) => {
    const values = new Map();
    let state = 'early';
    let lastError = 0;
    let hasStatus = false;
    const fail = (code, answer) => {
      lastError = code;
      return answer;
    };
    const done = (answer) => fail(0, answer);
    // An empty text belongs there. Many courses leave it out, and mean the same.
    const isBlank = (argument) => argument === '' || argument === undefined || argument === null;
    const patternOf = (name) => name.replace(/\.\d+(?=\.|$)/g, '.n');
    const lists = new Set(
      Object.keys(model).flatMap((name) => [...name.matchAll(/\.n(?=\.)/g)].map(({ index }) => name.slice(0, index))),
    );
    const earlier = Array.isArray(known.interactions) ? known.interactions.length : 0;
    const count = (list) => {
      const rows = [...values.keys()]
        .filter((name) => name.startsWith(list + '.'))
        .map((name) => Number.parseInt(name.slice(list.length + 1), 10) + 1);
      return Math.max(list === 'cmi.interactions' ? earlier : 0, 0, ...rows);
    };
    // Rows follow each other without a gap; a new one may be begun only where writing is meant.
    const findRow = (name, extra) => {
      for (const { index, 1: row } of name.matchAll(/\.(\d+)(?=\.|$)/g))
        if (Number(row) >= count(name.slice(0, index)) + extra) return false;
      return true;
    };
    const findMistake = (name, method) => {
      if (!name) return codes.nameless[method];
      const keyword = /^(.*)\.(_children|_count)$/.exec(name);
      if (!keyword) return codes.unknown;
      const isKnown = Object.keys(model).some((other) => other.startsWith(patternOf(keyword[1])));
      if (!isKnown) return codes.unknown;
      return keyword[2] === '_count' ? codes.noCount : codes.noChildren;
    };

    const initialize = (argument) => {
      if (!isBlank(argument)) return fail(codes.argument, 'false');
      if (state !== 'early') return fail(state === 'open' ? codes.again : codes.gone, 'false');
      state = 'open';
      tell({ method: 'initialize' });
      return done('true');
    };
    const get = (given) => {
      const name = String(given);
      if (state !== 'open') return fail(codes[state].get, '');
      const list = /^(.*)\._count$/.exec(name);
      if (list && lists.has(patternOf(list[1])) && findRow(list[1], 0)) return done(String(count(list[1])));
      const element = model[patternOf(name)];
      if (!element) return fail(findMistake(name, 'get'), '');
      if (element[0] === 'w') return fail(codes.writeOnly, '');
      if (!findRow(name, 0)) return fail(codes.row.get, '');
      const value = values.has(name) ? values.get(name) : element[2];
      return value === undefined ? fail(codes.unset || 0, '') : done(value);
    };
    const set = (given, content) => {
      const name = String(given);
      const value = String(content);
      if (state !== 'open') return fail(codes[state].set, 'false');
      const element = model[patternOf(name)];
      const isKeyword = /\._(children|count|version)$/.test(name) || name === 'cmi._version';
      if (isKeyword && (element || lists.has(patternOf(name.replace(/\._count$/, ''))))) return fail(codes.keyword, 'false');
      if (!element) return fail(findMistake(name, 'set'), 'false');
      if (element[0] === 'r') return fail(codes.readOnly, 'false');
      if (!findRow(name, 1)) return fail(codes.row.set, 'false');
      const row = /^cmi\.(interactions|objectives)\.\d+\./.exec(name);
      if (codes.dependency && row && name !== row[0] + 'id' && !values.has(row[0] + 'id')) return fail(codes.dependency, 'false');
      const isFitting = element[1](value);
      if (isFitting !== true) return fail(isFitting === 'range' ? codes.range : codes.type, 'false');
      values.set(name, name === 'cmi.comments' ? (values.get(name) || '') + value : value);
      hasStatus = hasStatus || name === status;
      tell({ method: 'set', element: name, value });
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
      // A course that ends without a word about it is completed, unless it means to go on another time.
      const isSuspended = [values.get('cmi.exit'), values.get('cmi.core.exit')].includes('suspend');
      if (!hasStatus && !isSuspended) tell({ method: 'set', element: status, value: 'completed' });
      state = 'late';
      tell({ method: 'terminate' });
      return done('true');
    };
    const explain = (code) => errors[code] || '';
    return { initialize, get, set, commit, terminate, getLastError: () => String(lastError), explain };
  };

  const old = create(older, OLD_CODES, OLD_ERRORS, 'cmi.core.lesson_status');
  const recent = create(newer, NEW_CODES, NEW_ERRORS, 'cmi.completion_status');
  return {
    API: {
      LMSInitialize: old.initialize, LMSGetValue: old.get, LMSSetValue: old.set, LMSCommit: old.commit,
      LMSFinish: old.terminate, LMSGetLastError: old.getLastError, LMSGetErrorString: old.explain,
      LMSGetDiagnostic: (code) => old.explain(code === '' ? old.getLastError() : code),
    },
    API_1484_11: {
      Initialize: recent.initialize, GetValue: recent.get, SetValue: recent.set, Commit: recent.commit,
      Terminate: recent.terminate, GetLastError: recent.getLastError, GetErrorString: recent.explain,
      GetDiagnostic: (code) => recent.explain(code === '' ? recent.getLastError() : code),
    },
  };
};
`;
