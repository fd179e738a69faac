// The older interface, looked for as courses do: from the window itself upwards.
const findInterface = (win) => {
  for (let steps = 0; !win.API && win.parent && win.parent !== win && steps < 10; steps += 1)
    win = win.parent;
  return win.API;
};
const lms = findInterface(window);
let isOpen = lms.LMSInitialize('') === 'true';
window.course = {
  read: (name) => lms.LMSGetValue(name),
  write: (name, value) => lms.LMSSetValue(name, String(value)),
  // Nothing is committed before the course is closed.
  close: () => {
    if (isOpen) lms.LMSFinish('');
    isOpen = false;
  },
};
