/**
 * What the general rules don't see, one line each. It runs in the page, so it uses nothing from outside.
 */
export const findOwnFaults = (): readonly string[] => {
  // The ratio runs from 1 to 21, and an edge of exactly 3 passes.
  const LEAST_CONTRAST = 3;
  // An element under `display: none` has no client rects. One that is merely transparent or
  // `visibility: hidden` still has them and counts as drawn.
  const isDrawn = (element: Element): boolean =>
    element.getClientRects().length > 0 && !element.closest('[inert]');
  const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isDrawn);
  const show = (element: Element): string => element.outerHTML.slice(0, 200);

  /** The page behind an open menu is out of the keyboard's reach already. */
  const isPageBehind = (element: Element): boolean =>
    Boolean(element.closest('[aria-hidden="true"]:has([role="main"])'));
  // The second selector takes the descendants, since `aria-hidden` covers the whole subtree.
  // `tabIndex` is 0 for links and buttons without the attribute, but -1 for a plain `div`.
  const hidden = all('[aria-hidden="true"], [aria-hidden="true"] *')
    .filter((element) => !isPageBehind(element))
    .filter((element) => element.tabIndex >= 0 && !element.matches(':disabled'))
    .map((element) => `takes the focus though screen readers pass over it: ${show(element)}`);

  /** Nothing is pressed: the press ends here. */
  const followsSpace = (element: HTMLElement): boolean => {
    let isPressed = false;
    const note = (event: Event): void => {
      event.stopPropagation();
      isPressed = true;
    };
    // Capturing on the window comes before the handlers further down, so the click is noted and
    // stopped before it changes the control. `dispatchEvent` runs its listeners before it returns,
    // so `isPressed` is settled by then.
    window.addEventListener('click', note, true);
    element.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true, cancelable: true }));
    window.removeEventListener('click', note, true);
    return isPressed;
  };
  // A key event made by a script sets off no click of the browser's own, so native inputs and
  // buttons would look deaf here and are left out.
  const deaf = all('[aria-checked]:not(input, button, [aria-disabled="true"], [aria-readonly="true"])')
    .filter((element) => !followsSpace(element))
    .map((element) => `does not follow the space bar: ${show(element)}`);

  type Colour = readonly number[];
  // `rgba(0, 0, 0, 0.5)` gives [0, 0, 0, 0.5]. `rgb(255, 0, 0)` gives three numbers, and
  // `isOpaque` then takes the opacity as 1.
  const toColour = (text: string): Colour => (text.match(/[\d.]+/g) ?? []).map(Number);
  const isOpaque = ([, , , opacity = 1]: Colour): boolean => opacity > 0.5;
  const getLuminance = (colour: Colour): number => {
    const [red = 0, green = 0, blue = 0] = colour.map((value) => {
      const share = value / 255;
      return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
    });
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  };
  const getContrast = (one: Colour, other: Colour): number => {
    const [dark = 0, light = 0] = [getLuminance(one), getLuminance(other)].sort((a, b) => a - b);
    return (light + 0.05) / (dark + 0.05);
  };
  const getGround = (element: Element | null): Colour => {
    for (let one = element; one; one = one.parentElement) {
      const ground = toColour(getComputedStyle(one).backgroundColor);
      if (isOpaque(ground)) return ground;
    }
    return [255, 255, 255];
  };
  /** The best of border, fill and drawing. */
  const getEdgeContrast = (box: Element): number => {
    const style = getComputedStyle(box);
    const edges = [toColour(style.backgroundColor)];
    // A border without width still has a computed colour, which must not count as an edge.
    if (Number.parseFloat(style.borderBottomWidth) > 0) edges.push(toColour(style.borderBottomColor));
    if (box instanceof SVGElement && style.fill.startsWith('rgb')) edges.push(toColour(style.fill));
    const outside = getGround(box.parentElement);
    // Without the 1, a box with no opaque edge would give -Infinity.
    return Math.max(1, ...edges.filter(isOpaque).map((edge) => getContrast(edge, outside)));
  };
  /** Of a field, the frame around or behind it may be the edge; a switch is drawn inside of what takes the press. */
  const getBoxes = (control: HTMLElement): readonly Element[] => {
    if (control.matches('[role="switch"]')) return [control, ...control.querySelectorAll('*')];
    const boxes = control.previousElementSibling ? [control.previousElementSibling] : [];
    // The list stops at five: a sibling before the control leaves room for three ancestors, none
    // leaves room for four.
    for (let box: Element | null = control; box && boxes.length < 5; box = box.parentElement) boxes.push(box);
    return boxes;
  };
  // The best box decides. A lone border of rgb(200, 200, 200) on white gives about 1.67 and is
  // told as 1.7 : 1.
  const pale = all('input:not([type="range"]), textarea, [role="switch"]')
    .map((control) => [control, Math.max(...getBoxes(control).map(getEdgeContrast))] as const)
    .filter(([, contrast]) => contrast < LEAST_CONTRAST)
    .map(([control, contrast]) => `has an edge of ${contrast.toFixed(1)} : 1: ${show(control)}`);

  return [...hidden, ...deaf, ...pale];
};
