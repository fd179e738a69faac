/*
 * Draws strokes and a typed name on a canvas and reports the sheet as a PNG. The strokes live in a
 * ref, so a moving pointer repaints the canvas directly and renders nothing in React. Whatever
 * changes the picture calls `draw`, which paints everything anew from the strokes and the name.
 * `handOver` comes after it, because it reads the pixels that are on the canvas.
 */
import { type PointerEvent, useEffect, useEffectEvent, useRef } from 'react';
import {
  fitStrokes,
  getNameSize,
  INK,
  NAME_FONT,
  PEN,
  type Point,
  type SignaturePadProps,
  toPath,
} from './strokes';

/** A sheet to sign on. It is emptied by drawing a new one. */
export const SignaturePad = ({ height, name, onChange, onDrawing, label }: SignaturePadProps) => {
  const canvas = useRef<HTMLCanvasElement>(null);
  const strokes = useRef<Point[][]>([]);
  const isDrawing = useRef(false);

  // Paints in CSS pixels, the unit of the points, whatever the resolution of the canvas.
  const draw = (): void => {
    const sheet = canvas.current;
    const context = sheet?.getContext('2d');
    if (!sheet || !context) return;
    // On a screen with a pixel ratio of 2, a sheet 600 wide has 1200 pixels and the scale is 2.
    const scale = sheet.width / sheet.clientWidth;
    context.setTransform(scale, 0, 0, scale, 0, 0);
    context.clearRect(0, 0, sheet.clientWidth, sheet.clientHeight);
    context.strokeStyle = INK;
    context.lineWidth = PEN;
    context.lineCap = 'round';
    context.lineJoin = 'round';
    for (const stroke of strokes.current) context.stroke(new Path2D(toPath(stroke)));
    if (!name) return;
    context.fillStyle = INK;
    context.font = `italic ${getNameSize(name)}px ${NAME_FONT}`;
    context.textAlign = 'center';
    context.fillText(name, sheet.clientWidth / 2, height * 0.6);
  };
  // An untouched canvas would still give an image, a blank one, so emptiness is judged by the
  // strokes and the name.
  const handOver = (): void =>
    onChange(strokes.current.length || name ? canvas.current?.toDataURL('image/png') : undefined);

  const write = useEffectEvent(() => {
    draw();
    handOver();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter changes the signature.
  useEffect(() => write(), [name]);

  // A canvas that changes its size forgets what is on it.
  useEffect(() => {
    // This effect has no dependency list and runs after each render, so the observer's `draw` is
    // the one that knows the current name.
    const sheet = canvas.current;
    if (!sheet) return undefined;
    const observer = new ResizeObserver(() => {
      // Setting the size also resets the transform and the pen, which is why `draw` sets them each
      // time.
      sheet.width = sheet.clientWidth * devicePixelRatio;
      sheet.height = sheet.clientHeight * devicePixelRatio;
      const fitting = fitStrokes(strokes.current, sheet.clientWidth, sheet.clientHeight);
      // Copied into arrays that can be changed, as `go` pushes points into the last one.
      strokes.current = fitting.map((stroke) => [...stroke]);
      draw();
    });
    observer.observe(sheet);
    return () => observer.disconnect();
  });

  const getPoint = ({ clientX, clientY, currentTarget }: PointerEvent<HTMLCanvasElement>): Point => {
    const { left, top } = currentTarget.getBoundingClientRect();
    return [Math.round(clientX - left), Math.round(clientY - top)];
  };
  const begin = (event: PointerEvent<HTMLCanvasElement>): void => {
    // With the capture, moves and the release still arrive here when the pointer leaves the canvas
    // in the middle of a stroke.
    event.currentTarget.setPointerCapture(event.pointerId);
    isDrawing.current = true;
    strokes.current.push([getPoint(event)]);
    draw();
    onDrawing(true);
  };
  const go = (event: PointerEvent<HTMLCanvasElement>): void => {
    // A mouse also moves over the sheet without a button pressed, and that must not lengthen the
    // last stroke.
    if (!isDrawing.current) return;
    strokes.current.at(-1)?.push(getPoint(event));
    draw();
  };
  const end = (): void => {
    // Release and cancel both lead here; whichever comes first ends the stroke, and a second one
    // does nothing.
    if (!isDrawing.current) return;
    isDrawing.current = false;
    onDrawing(false);
    handOver();
  };
  return (
    <canvas
      ref={canvas}
      role="img"
      aria-label={label}
      onPointerDown={begin}
      onPointerMove={go}
      onPointerUp={end}
      onPointerCancel={end}
      style={{ display: 'block', width: '100%', height, touchAction: 'none', cursor: 'crosshair' }}
    />
  );
};
