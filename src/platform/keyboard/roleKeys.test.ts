/*
 * Checks the keyboard handling of roles by sending key events to focused elements and looking at
 * clicks, focus and scrolling. The handlers sit on the document, which outlives a test, so they
 * are added before each one and taken off after it.
 */
import { handleRoleKeys } from './roleKeys.web';

const press = (key: string): void => {
  document.activeElement?.dispatchEvent(
    new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }),
  );
};

let stop = (): void => {};
beforeEach(() => {
  stop = handleRoleKeys();
});
afterEach(() => stop());

it('presses a link that has no address of its own, and leaves the others to the browser', () => {
  // A key event made by a script presses no link by itself, so the one click expected comes from
  // the handler, for the link without `href`.
  document.body.innerHTML = '<div role="link" tabindex="0"></div><a role="link" href="#there"></a>';
  const pressed = jest.fn();
  for (const link of document.querySelectorAll<HTMLElement>('[role=link]')) {
    link.addEventListener('click', pressed);
    link.focus();
    press('Enter');
  }
  expect(pressed).toHaveBeenCalledTimes(1);
});

it.each(['checkbox', 'radio', 'switch', 'tab', 'option'])(
  '%s: follows the space bar, once however long it is held',
  (role) => {
    document.body.innerHTML = `<div role="${role}" tabindex="0"></div>`;
    const choice = document.querySelector('div');
    const pressed = jest.fn();
    const heardByPage = jest.fn();
    choice?.addEventListener('click', pressed);
    // The handler listens on the document in the capture phase and stops the event there, before
    // it gets down to the body.
    document.body.addEventListener('keydown', heardByPage);
    choice?.focus();
    // The first event clicks; the two repeats are swallowed without a click.
    for (const repeat of [false, true, true])
      choice?.dispatchEvent(
        new KeyboardEvent('keydown', { key: ' ', repeat, bubbles: true, cancelable: true }),
      );
    expect(pressed).toHaveBeenCalledTimes(1);
    expect(heardByPage).not.toHaveBeenCalled();
  },
);

it.each(['ArrowDown', 'ArrowUp', 'ArrowRight'])('%s goes round the choices that can be made', (key) => {
  const radio = (id: string, rest = '') => `<div role="radio" tabindex="0" id="${id}" ${rest}></div>`;
  document.body.innerHTML = `<div role="radiogroup">${radio('a')}${radio('b', 'aria-disabled="true"')}${radio('c')}</div>`;
  document.getElementById('a')?.focus();
  press(key);
  // With `b` disabled the members are `a` and `c`. Down goes from index 0 to 1; Up goes to -1,
  // which `at` reads as the last, so both reach `c`. The second press wraps back to `a`.
  expect(document.activeElement?.id).toBe('c');
  press(key);
  expect(document.activeElement?.id).toBe('a');
});

it('follows the reading direction sideways', () => {
  const tabs = ['a', 'b', 'c'].map((id) => `<div role="tab" tabindex="0" id="${id}"></div>`).join('');
  document.body.innerHTML = `<div role="tablist" style="direction:rtl">${tabs}</div>`;
  document.getElementById('b')?.focus();
  press('ArrowLeft');
  // Left is normally a step of -1; right-to-left text turns it into +1, from index 1 to 2.
  expect(document.activeElement?.id).toBe('c');
});

it('shows the whole of a control that the keyboard reaches, and leaves a dialog on its way in where it is', () => {
  document.body.innerHTML = '<div role="dialog" tabindex="-1"><button></button></div>';
  const scroll = jest.spyOn(Element.prototype, 'scrollIntoView');
  document.querySelector('div')?.focus();
  // A `tabindex` of -1 marks what only scripts focus, and that is not scrolled to.
  expect(scroll).not.toHaveBeenCalled();
  document.querySelector('button')?.focus();
  expect(scroll).toHaveBeenCalledTimes(1);
  scroll.mockRestore();
});
