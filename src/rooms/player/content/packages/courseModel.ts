/**
 * What packaged courses may read and write, in both versions of their standard. A script of the page that plays them, as
 * text: see `courseInterface`.
 *
 * `createOldModel` and `createNewModel` give a table each. An element says who may use it ("r" read, "w" write), what it takes, and what it
 * says before anything was written. `part` is what the package's manifest says.
 *
 * Texts longer than the standard's limits are taken all the same: courses write them, and would lose their place.
 */
export const courseModel = String.raw`
const isNumber = (text) => /^-?\d*\.?\d+$/.test(text);
const anyText = () => true;
const numeric = (low, high) => (text) => isNumber(text) && (Number(text) < low || Number(text) > high ? 'range' : true);
const blankOr = (check) => (text) => text === '' || check(text);
const oneOf = (words) => (text) => words.split(',').includes(text);
const like = (pattern) => (text) => pattern.test(text);
const integer = (low, high) => (text) => /^-?\d+$/.test(text) && numeric(low, high)(text);
const each = (check) => (text) => text.split('[,]').every(check);

const identifier = like(/^(?!urn:)\S+$|^urn:[\w-]+:\S+$/i);
const span = like(/^\d{2,4}:[0-5]\d:[0-5]\d(\.\d{1,2})?$/);
const clock = like(/^([01]\d|2[0-3]):[0-5]\d:[0-5]\d(\.\d{1,2})?$/);
const duration = like(/^P(?=.)(\d+Y)?(\d+M)?(\d+D)?(T(?=.)(\d+H)?(\d+M)?(\d+(\.\d{1,2})?S)?)?$/);
const moment = like(/^(19[7-9]\d|20[0-2]\d|203[0-8])(-(0[1-9]|1[0-2])(-(0[1-9]|[12]\d|3[01])(T([01]\d|2[0-3])(:[0-5]\d(:[0-5]\d(\.\d{1,2})?(Z|[+-]\d\d(:\d\d)?)?)?)?)?)?)?$/);
const language = like(/^([a-z]{2,3}|[ix])(-[a-z\d]{1,8})*$/i);
// It may begin with its language: "{lang=en}Well done".
const localText = (text) => !text.startsWith('{lang=') || language(text.slice(6, text.indexOf('}')));

const says = (value) => ['r', anyText, value];

const OLD_STATES = 'passed,completed,failed,incomplete,browsed';
const createOldModel = ({ learner, isReview, entry, totalTime, part }) => {
  const percentage = blankOr(numeric(0, 100));
  const score = (name) => ({
    [name + '._children']: says('raw,min,max'),
    [name + '.raw']: ['rw', percentage, ''], [name + '.min']: ['rw', percentage, ''], [name + '.max']: ['rw', percentage, ''],
  });
  return {
    'cmi._version': says('3.4'),
    'cmi.core._children': says('student_id,student_name,lesson_location,credit,lesson_status,entry,score,total_time,lesson_mode,exit,session_time'),
    'cmi.core.student_id': says(learner.id),
    'cmi.core.student_name': says(learner.name),
    'cmi.core.lesson_location': ['rw', anyText, ''],
    'cmi.core.credit': says(isReview ? 'no-credit' : 'credit'),
    'cmi.core.lesson_status': ['rw', oneOf(OLD_STATES), 'not attempted'],
    'cmi.core.entry': says(entry),
    ...score('cmi.core.score'),
    'cmi.core.total_time': says(totalTime),
    'cmi.core.lesson_mode': says(isReview ? 'review' : 'normal'),
    'cmi.core.exit': ['w', oneOf('time-out,suspend,logout,')],
    'cmi.core.session_time': ['w', span],
    'cmi.suspend_data': ['rw', anyText, ''],
    'cmi.launch_data': says(part.launchData || ''),
    'cmi.comments': ['rw', anyText, ''],
    'cmi.comments_from_lms': says(''),
    'cmi.objectives._children': says('id,score,status'),
    'cmi.objectives.n.id': ['rw', identifier, ''],
    ...score('cmi.objectives.n.score'),
    'cmi.objectives.n.status': ['rw', oneOf(OLD_STATES + ',not attempted'), 'not attempted'],
    'cmi.student_data._children': says('mastery_score,max_time_allowed,time_limit_action'),
    'cmi.student_data.mastery_score': says(part.masteryScore || ''),
    'cmi.student_data.max_time_allowed': says(part.maxTimeAllowed || ''),
    'cmi.student_data.time_limit_action': says(part.timeLimitAction || 'continue,no message'),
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
};

// What the newer version takes as the answer to each type of question, and as a right one.
const pair = like(/\[\.\]/);
const bounds = (text) => text.includes('[:]') && text.split('[:]').every(blankOr(isNumber));
const ANSWERS = {
  'true-false': { answer: oneOf('true,false') }, likert: { answer: Boolean }, other: { answer: anyText },
  numeric: { answer: isNumber, pattern: (text) => isNumber(text) || bounds(text) },
  choice: { answer: blankOr(each(Boolean)) }, sequencing: { answer: each(Boolean) },
  matching: { answer: each(pair) }, performance: { answer: each(pair) },
  'fill-in': { answer: localText }, 'long-fill-in': { answer: localText },
};
/** Questions with one right answer. */
const SINGLE = ['true-false', 'likert', 'numeric', 'other'];
const isAnswer = (text, type) => ANSWERS[type].answer(text);
const isRightAnswer = (text, type) =>
  (ANSWERS[type].pattern || ANSWERS[type].answer)(text.replace(/^(\{(case|order)_matters=(true|false)\})+/, ''));

const createNewModel = ({ learner, isReview, entry, totalTime, part }) => {
  const COMPLETION = 'completed,incomplete,not attempted,unknown';
  const SUCCESS = 'passed,failed,unknown';
  const score = (name) => ({
    [name + '._children']: says('scaled,raw,min,max'),
    [name + '.scaled']: ['rw', numeric(-1, 1)],
    [name + '.raw']: ['rw', isNumber], [name + '.min']: ['rw', isNumber], [name + '.max']: ['rw', isNumber],
  });
  const comments = (name, use) => ({
    [name + '._children']: says('comment,location,timestamp'),
    [name + '.n.comment']: [use, localText], [name + '.n.location']: [use, anyText], [name + '.n.timestamp']: [use, moment],
  });
  // Whether the course may send the learner on, back, or to a part by its name.
  const { canGo = () => 'unknown' } = part;
  const mayAsk = (request) => ['r', anyText, (name) => String(canGo(request, name.slice(name.indexOf('=') + 1, -1)))];
  return {
    'cmi._version': says('1.0'),
    ...comments('cmi.comments_from_learner', 'rw'),
    ...comments('cmi.comments_from_lms', 'r'),
    'cmi.completion_status': ['rw', oneOf(COMPLETION), 'unknown'],
    'cmi.completion_threshold': says(part.completionThreshold),
    'cmi.credit': says(isReview ? 'no-credit' : 'credit'),
    'cmi.entry': says(entry),
    'cmi.exit': ['w', oneOf('time-out,suspend,logout,normal,')],
    'cmi.interactions._children': says('id,type,objectives,timestamp,correct_responses,weighting,learner_response,result,latency,description'),
    'cmi.interactions.n.id': ['rw', identifier],
    'cmi.interactions.n.type': ['rw', oneOf(Object.keys(ANSWERS).join())],
    'cmi.interactions.n.objectives.n.id': ['rw', identifier],
    'cmi.interactions.n.timestamp': ['rw', moment],
    'cmi.interactions.n.correct_responses.n.pattern': ['rw', isRightAnswer],
    'cmi.interactions.n.weighting': ['rw', isNumber],
    'cmi.interactions.n.learner_response': ['rw', isAnswer],
    'cmi.interactions.n.result': ['rw', (text) => isNumber(text) || oneOf('correct,incorrect,unanticipated,neutral')(text)],
    'cmi.interactions.n.latency': ['rw', duration],
    'cmi.interactions.n.description': ['rw', localText],
    'cmi.launch_data': says(part.launchData),
    'cmi.learner_id': says(learner.id),
    'cmi.learner_name': says(learner.name),
    'cmi.learner_preference._children': says('audio_level,language,delivery_speed,audio_captioning'),
    'cmi.learner_preference.audio_level': ['rw', numeric(0, Infinity), '1'],
    'cmi.learner_preference.language': ['rw', blankOr(language), ''],
    'cmi.learner_preference.delivery_speed': ['rw', numeric(0, Infinity), '1'],
    'cmi.learner_preference.audio_captioning': ['rw', oneOf('-1,0,1'), '0'],
    'cmi.location': ['rw', anyText],
    'cmi.max_time_allowed': says(part.maxTimeAllowed),
    'cmi.mode': says(isReview ? 'review' : 'normal'),
    'cmi.objectives._children': says('id,score,success_status,completion_status,progress_measure,description'),
    'cmi.objectives.n.id': ['rw', identifier],
    ...score('cmi.objectives.n.score'),
    'cmi.objectives.n.success_status': ['rw', oneOf(SUCCESS), 'unknown'],
    'cmi.objectives.n.completion_status': ['rw', oneOf(COMPLETION), 'unknown'],
    'cmi.objectives.n.progress_measure': ['rw', numeric(0, 1)],
    'cmi.objectives.n.description': ['rw', localText],
    'cmi.progress_measure': ['rw', numeric(0, 1)],
    'cmi.scaled_passing_score': says(part.passingScore),
    ...score('cmi.score'),
    'cmi.session_time': ['w', duration],
    'cmi.success_status': ['rw', oneOf(SUCCESS), 'unknown'],
    'cmi.suspend_data': ['rw', anyText],
    'cmi.time_limit_action': says(part.timeLimitAction || 'continue,no message'),
    'cmi.total_time': says(totalTime),
    'adl.nav.request': ['rw', like(/^(continue|previous|exit|exitAll|abandon|abandonAll|suspendAll|_none_|\{target=[^}]+\}(choice|jump))$/), '_none_'],
    'adl.nav.request_valid.continue': mayAsk('continue'),
    'adl.nav.request_valid.previous': mayAsk('previous'),
    'adl.nav.request_valid.choice.{target}': mayAsk('choice'),
    'adl.nav.request_valid.jump.{target}': mayAsk('jump'),
  };
};
`;
