/** How to leave what lies over the phone's screens, the latest last. */
const layers: (() => void)[] = [];

/** The function given takes it off again. */
export const noteOpenLayer = (leave: () => void): (() => void) => {
  layers.push(leave);
  return () => {
    layers.splice(layers.indexOf(leave), 1);
  };
};

/** To be called when a screen is opened from outside the app: it would come up beneath a sheet that is open. */
export const leaveOpenLayers = (): void => {
  for (const leave of [...layers].reverse()) leave();
};
