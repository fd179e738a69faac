const REST = 350;

let end = 0;

/**
 * For a moment nothing takes a press. Call it when something new has come under the finger: the second press of a double
 * one was never meant for it.
 */
export const restPresses = (): void => {
  end = performance.now() + REST;
};

/** The root view, which sees every touch first, asks. */
export const arePressesResting = (): boolean => performance.now() < end;
