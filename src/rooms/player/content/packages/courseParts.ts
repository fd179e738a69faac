/**
 * Plays the parts of a package one after the other. A script of the page that plays it, as text: see `coursePage`.
 *
 * To the app they are one course: it is completed when all of them have ended, and its saved state holds theirs. So a page
 * that knows of parts works with an app that doesn't.
 */
export const courseParts = String.raw`
const ENDS = ['completed', 'passed', 'failed'];
const STATUS = ['cmi.core.lesson_status', 'cmi.completion_status'];
const hasEnded = (values) => STATUS.some((name) => ENDS.includes(values[name])) || values['cmi.success_status'] === 'passed';

/** From 0 to 1. */
const getShare = (values) => {
  if (values['cmi.score.scaled']) return Number(values['cmi.score.scaled']);
  const [raw, min, max] = ['raw', 'min', 'max'].map((field) => values['cmi.score.' + field] || values['cmi.core.score.' + field]);
  return raw ? (Number(raw) - Number(min || 0)) / (Number(max) || 100) : undefined;
};

/** What is known of all parts: as this page has saved it, or of the first one alone, where nothing knew of others. */
const readParts = (tracking, parts) => {
  try {
    const { courseParts } = JSON.parse(tracking.suspend_data);
    if (courseParts) return courseParts;
  } catch {}
  const [{ id }] = parts;
  const rows = Object.keys(tracking?.interactions || []).map(Number);
  return { at: id, answers: rows.length, known: tracking ? { [id]: { values: recall(tracking), rows } } : {} };
};

/** Keeps what the parts report, and tells the app what it comes to. */
const createRecord = (parts, tracking, tellApp) => {
  const state = readParts(tracking, parts);
  const told = new Map();
  const tell = (element, value) => {
    if (value === undefined || told.get(element) === value) return;
    told.set(element, value);
    tellApp({ method: 'set', element, value });
  };
  const find = ({ id }) => (state.known[id] ??= { values: {}, rows: [] });
  const isOver = (part) => find(part).isOver || hasEnded(find(part).values);
  const save = () => {
    const over = parts.filter(isOver);
    tell('cmi.suspend_data', JSON.stringify({ courseParts: state }));
    const time = parts.reduce((sum, part) => sum + readTime(find(part).values['cmi.total_time']), 0);
    if (time) tell('cmi.total_time', writeDuration(time));
    tell('cmi.progress_measure', String(over.length / parts.length));
    tell('cmi.completion_status', over.length < parts.length ? 'incomplete' : 'completed');
    if (over.length < parts.length) return;
    const all = parts.map((part) => find(part).values);
    const verdicts = all.flatMap((values) => [values['cmi.core.lesson_status'], values['cmi.success_status']]);
    const shares = all.map(getShare).filter((share) => share !== undefined);
    if (shares.length) tell('cmi.score.scaled', String(shares.reduce((sum, share) => sum + share, 0) / shares.length));
    tell('cmi.success_status', ['failed', 'passed'].find((verdict) => verdicts.includes(verdict)) || 'unknown');
  };
  return {
    isOver,
    getPlace: () => Math.max(0, parts.findIndex(({ id }) => id === state.at)),
    /** Gives what is known of it. */
    open: ({ id }) => {
      if (id !== state.at) {
        state.at = id;
        save();
      }
      return state.known[id]?.values;
    },
    /** The learner goes on: a part that has said nothing of its state has been read, if it owes no score. */
    leave: (part) => {
      const known = find(part);
      const isSilent = !STATUS.some((name) => known.values[name]);
      known.isOver ||= isSilent && !part.passingScore && !part.masteryScore;
      save();
    },
    hear: (part, element, value) => {
      const { values, rows } = find(part);
      // These belong to one sitting.
      if (/^adl|exit$|session_time$/.test(element)) return;
      values[element] = value;
      // The answers of all parts make one list.
      const [, row, field] = /^cmi\.interactions\.(\d+)\.(.+)$/.exec(element) || [];
      if (field) tell('cmi.interactions.' + (rows[row] ??= state.answers++) + '.' + field, value);
      save();
    },
  };
};

/** Milliseconds in which a part that has just come takes no press: the second one of a double press meant the part before. */
const REST = 350;

const ARROW = '<svg viewBox="0 0 24 24" aria-hidden="true"><path d="m15 5-7 7 7 7"/></svg>';

/**
 * The way through the parts, for courses that bring none: most leave it to whoever plays them. Where all has been read, the
 * app itself shows the way on, and this one only leafs.
 */
const createWay = ({ back, next, color = '#24292f', textColor = '#fff' }, isRead, goBack, goOn) => {
  const bar = document.createElement('nav');
  bar.className = isRead ? 'read' : '';
  bar.style.setProperty('--color', color);
  bar.style.setProperty('--text', textColor);
  bar.innerHTML = '<button>' + ARROW + '</button><span role="status"></span><button></button>';
  const [before, place, after] = bar.children;
  before.setAttribute('aria-label', back);
  before.onclick = goBack;
  after.setAttribute('aria-label', next);
  if (isRead) after.innerHTML = ARROW;
  else after.textContent = next;
  after.onclick = goOn;
  document.body.append(bar);
  return (index, count) => {
    before.disabled = index === 0;
    after.disabled = isRead && index === count - 1;
    place.textContent = count > 1 ? index + 1 + ' / ' + count : '';
  };
};

/** "show" opens a part and gives the function that closes it. So does this, for the part that is open. */
const playParts = ({ parts, tracking, look, show, tellApp }) => {
  const record = createRecord(parts, tracking, tellApp);
  let index;
  let openedAt = 0;
  let close = () => {};

  const open = (position) => {
    close();
    index = position;
    const part = parts[index];
    let isOpen = true;
    let request = '';
    const remove = show(part, record.open(part), ({ method, element, value }) => {
      if (method === 'set') record.hear(part, element, value);
      if (element === 'adl.nav.request') request = value;
      if (method === 'commit' || method === 'terminate') tellApp({ method: 'commit' });
      // It ended by itself. The course is still in the middle of its call.
      if (method === 'terminate' && isOpen) setTimeout(() => isOpen && follow(request));
    });
    close = () => {
      if (isOpen) {
        isOpen = false;
        remove();
      }
    };
    drawPlace(index, parts.length);
    openedAt = Date.now();
  };
  const goOn = () => {
    const left = parts.findIndex((part) => !record.isOver(part));
    if (index < parts.length - 1) open(index + 1);
    else if (left >= 0) open(left);
    else tellApp({ method: 'terminate' });
  };
  /** Where the course wants to go after its part. */
  const follow = (request) => {
    const target = parts.findIndex(({ id }) => request.startsWith('{target=' + id + '}'));
    if (target >= 0) open(target);
    else if (request === 'previous' && index) open(index - 1);
    else if (request === 'continue' || record.isOver(parts[index])) goOn();
  };
  const whenRested = (go) => () => {
    if (Date.now() - openedAt >= REST) go();
  };
  const drawPlace = createWay(
    look,
    parts.every(record.isOver),
    whenRested(() => open(index - 1)),
    whenRested(() => {
      close();
      record.leave(parts[index]);
      goOn();
    }),
  );
  open(record.getPlace());
  return () => close();
};
`;
