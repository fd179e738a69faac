import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { UseStripScroller } from './useStripScrollerTypes';

/** Less is a press with an unsteady hand. */
const LEAST_DRAG = 4;

const dropClick = (event: MouseEvent): void => event.stopPropagation();

/** Draws the strip along by hand. What lies under the pointer isn't pressed by that. */
const drag = (strip: HTMLElement, { target, clientX, pointerType, button }: PointerEvent): void => {
  // Markers are dragged by themselves.
  const isMarker = target instanceof Element && target.closest('[role="slider"]');
  // Fingers and pens scroll without help.
  if (pointerType !== 'mouse' || button !== 0 || isMarker) return;
  const from = strip.scrollLeft;
  const ending = new AbortController();
  const { signal } = ending;
  let isDragged = false;
  const move = (event: PointerEvent): void => {
    const way = event.clientX - clientX;
    isDragged ||= Math.abs(way) >= LEAST_DRAG;
    if (isDragged) strip.scrollLeft = from - way;
  };
  const end = (): void => {
    ending.abort();
    if (!isDragged) return;
    strip.addEventListener('click', dropClick, true);
    setTimeout(() => strip.removeEventListener('click', dropClick, true));
  };
  addEventListener('pointermove', move, { signal });
  addEventListener('pointerup', end, { signal });
  addEventListener('pointercancel', end, { signal });
};

/** Most mice have a wheel for one direction alone. At its end the strip leaves the wheel to the page. */
const turnWheel = (strip: HTMLElement, event: WheelEvent): void => {
  if (event.deltaX || event.ctrlKey) return;
  const before = strip.scrollLeft;
  strip.scrollLeft += event.deltaY;
  if (strip.scrollLeft !== before) event.preventDefault();
};

/**
 * The Tab key draws each control on the strip into view. Whoever only passes finds the strip where they had stopped it:
 * what they put in next belongs there.
 */
const keepPlace = (strip: HTMLElement, signal: AbortSignal): void => {
  let place: number | undefined;
  const note = ({ key }: KeyboardEvent): void => {
    if (key === 'Shift') return;
    const isInside = strip.contains(document.activeElement);
    if (key !== 'Tab') place = undefined;
    else if (!isInside) place = strip.scrollLeft;
  };
  const leave = ({ relatedTarget }: FocusEvent): void => {
    if (place === undefined || strip.contains(relatedTarget as Node | null)) return;
    strip.scrollLeft = place;
  };
  addEventListener('keydown', note, { signal, capture: true });
  strip.addEventListener('focusout', leave, { signal });
};

export const useStripScroller: UseStripScroller = (start = 0) => {
  const scroller = useRef<ScrollViewInstance>(null);
  const open = useEffectEvent((strip: HTMLElement) => {
    strip.scrollLeft = start;
  });
  useLayoutEffect(() => {
    const strip = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!strip) return undefined;
    open(strip);
    strip.style.userSelect = 'none';
    const listening = new AbortController();
    const { signal } = listening;
    strip.addEventListener('pointerdown', (event) => drag(strip, event), { signal });
    keepPlace(strip, signal);
    strip.addEventListener('wheel', (event) => turnWheel(strip, event), { signal, passive: false });
    return () => listening.abort();
  }, []);
  return scroller;
};
