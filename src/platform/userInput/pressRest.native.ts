import { beginRest, isResting } from './restTime';

/**
 * For a moment nothing takes a press. Call it when something new has come under the finger: the second press of a double
 * one was never meant for it.
 */
export const restPresses = (): void => {
  beginRest();
};

/** The root view, which sees every touch first, asks. */
export const arePressesResting = isResting;
