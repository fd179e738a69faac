import { useRef, useState } from 'react';
import { isSession, type LoginResponse } from '@/core/learner-api/sign-in/loginResponse';

interface FlowState {
  readonly isLoading: boolean;
  /** What is wrong with the password, in the user's words. */
  readonly passwordError?: string;
}

/** What a sign-in has gathered so far, and the one request that it waits for. */
export const useFlowState = <State extends FlowState>(start: State) => {
  const [state, setState] = useState(start);
  const lastTask = useRef(0);

  const change = (part: Partial<State>): void => setState((current) => ({ ...current, ...part }));

  /** What comes back after the user has gone elsewhere changes nothing on the screen. */
  const run = async (task: Promise<Partial<State>>): Promise<void> => {
    lastTask.current += 1;
    const number = lastTask.current;
    setState((current) => ({ ...current, isLoading: true, passwordError: undefined }));
    const outcome = await task;
    if (number === lastTask.current) setState((current) => ({ ...current, isLoading: false, ...outcome }));
  };

  /** What the request under way was about has changed: its answer would be one to another question. */
  const startAgainWith = (part: Partial<State>): void => {
    lastTask.current += 1;
    setState((current) => ({ ...current, isLoading: false, ...part }));
  };

  /** Goes back to the start, but for what is kept. */
  const reset = (kept: Partial<State> = {}): void => {
    lastTask.current += 1;
    setState({ ...start, ...kept });
  };

  return { state, change, run, startAgainWith, reset };
};

interface AfterLogin {
  readonly isLoading?: boolean;
  readonly step?: 'mfa-validation';
  readonly MFATokenId?: string;
}

/** With a session the app takes over: until it shows, the button goes on working. */
export const afterLogin = (answer: LoginResponse | undefined): AfterLogin => {
  if (isSession(answer)) return { isLoading: true };
  return answer?.MFATokenId ? { step: 'mfa-validation', MFATokenId: answer.MFATokenId } : {};
};
