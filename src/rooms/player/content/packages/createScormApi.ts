import type { ScormTracking } from '@/core/model/records/progress';

/** What a package asks for when it starts, in both versions of its standard. */
const getStartValues = (tracking: ScormTracking | undefined): Readonly<Record<string, unknown>> => {
  const { completion = 'not attempted', lesson_location = '', suspend_data = '', score } = tracking ?? {};
  const entry = tracking ? 'resume' : 'ab-initio';
  return {
    'cmi.core.lesson_status': completion,
    'cmi.core.lesson_location': lesson_location,
    'cmi.core.entry': entry,
    'cmi.core.score.raw': score?.scaled ?? '',
    'cmi.completion_status': completion,
    'cmi.location': lesson_location,
    'cmi.entry': entry,
    'cmi.score.scaled': score?.scaled ?? '',
    'cmi.suspend_data': suspend_data,
  };
};

/**
 * The script that a packaged course finds in its page: the interface of its standard. Values that it sets are told to
 * the app when it commits them.
 */
export const createScormApi = (tracking: ScormTracking | undefined): string => `(() => {
  const values = ${JSON.stringify(getStartValues(tracking))};
  let changes = {};
  const commit = () => {
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'SCORM_VALUES', values: changes }));
    changes = {};
    return 'true';
  };
  const yes = () => 'true';
  const get = (name) => String(values[name] ?? '');
  const set = (name, value) => {
    values[name] = value;
    changes[name] = value;
    return 'true';
  };
  const noError = () => '0';
  const noText = () => '';
  window.API = {
    LMSInitialize: yes, LMSGetValue: get, LMSSetValue: set, LMSCommit: commit, LMSFinish: commit,
    LMSGetLastError: noError, LMSGetErrorString: noText, LMSGetDiagnostic: noText,
  };
  window.API_1484_11 = {
    Initialize: yes, GetValue: get, SetValue: set, Commit: commit, Terminate: commit,
    GetLastError: noError, GetErrorString: noText, GetDiagnostic: noText,
  };
})(); true;`;
