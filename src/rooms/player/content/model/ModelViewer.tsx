'use dom';

import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Look } from '@/design-system/tokens/look';
import type { ModelLabel } from './modelLabels';
import { type ShownModel, showModel } from './showModel';

interface ModelViewerProps {
  readonly url: string;
  /** What a screen reader calls it. */
  readonly title: string;
  /** What the two buttons are called that turn it. */
  readonly turnLabels: readonly [left: string, right: string];
  /**
   * The order matters: showModel pairs each label with the element at the same index.
   */
  readonly labels: readonly ModelLabel[];
  readonly labelSize?: number;
  /**
   * Fills the label behind its text; labelTextColor is for the letters.
   */
  readonly labelColor?: string;
  readonly labelTextColor?: string;
  readonly lightColor?: string;
  readonly backgroundColor?: string;
  readonly onError: () => Promise<void>;
  /** Phones draw all this in a web view. */
  readonly dom?: { readonly scrollEnabled: boolean };
}

/** A model that is turned with a finger, the mouse, arrow keys or buttons, with names at points of it. */
export default function ModelViewer({
  url,
  title,
  turnLabels,
  labels,
  labelSize = Look.type.hint.fontSize,
  labelColor = Look.color.text,
  labelTextColor = Look.color.surface,
  lightColor = Look.color.surface,
  backgroundColor = Look.color.page,
  onError,
}: ModelViewerProps) {
  // Holds the label elements that React renders and the canvas that showModel puts before them in
  // the DOM.
  const frame = useRef<HTMLDivElement>(null);
  const shown = useRef<ShownModel>(undefined);
  // Until the model has loaded, the labels are laid out but invisible and the buttons are absent.
  const [isLoaded, setIsLoaded] = useState(false);
  // A rejected report is swallowed, so that it doesn't surface as an unhandled rejection on top of
  // the failure itself.
  const fail = useEffectEvent(() => {
    onError().catch(() => {});
  });
  // As an effect event it reads the props of the latest render without making them dependencies. A
  // new colour or label list therefore reaches the scene only when the next url builds it again.
  const start = useEffectEvent((element: HTMLElement) => {
    try {
      // The label elements already exist here, because effects run after React has filled the
      // frame. The query returns them in document order, which is the order of labels.
      return showModel(element, {
        url,
        lightColor,
        labels,
        labelElements: [...element.querySelectorAll<HTMLElement>('[data-label]')],
        onLoad: () => setIsLoaded(true),
        onError: () => fail(),
      });
    } catch {
      // A device without the means to draw in space.
      fail();
      return undefined;
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new model is another one.
  useEffect(() => {
    // On a new url React runs the cleanup before this line, so the ref still holds the old scene
    // when close is called. After a failed start it is undefined and there is nothing to close.
    shown.current = frame.current ? start(frame.current) : undefined;
    return () => shown.current?.close();
  }, [url]);
  // The buttons are siblings of the frame, not children: assistive technology treats what is
  // inside an img role as part of the picture and wouldn't offer them.
  return (
    <>
      <div
        ref={frame}
        role="img"
        aria-label={[title, ...labels.map(({ text }) => text)].join(', ')}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys turn it.
        tabIndex={0}
        style={{ ...frameStyle, backgroundColor }}
      >
        {labels.map(({ text }) => (
          <span
            key={text}
            data-label
            style={{
              ...labelStyle,
              visibility: isLoaded ? 'visible' : 'hidden',
              fontSize: labelSize,
              color: labelTextColor,
              backgroundColor: labelColor,
            }}
          >
            {text}
          </span>
        ))}
      </div>
      {isLoaded && (
        <div style={buttonsStyle}>
          {turnLabels.map((label, index) => (
            <button
              key={label}
              type="button"
              aria-label={label}
              onClick={() => shown.current?.turn(index ? 1 : -1)}
              style={buttonStyle}
            >
              <svg aria-hidden width={22} height={22} viewBox="0 0 24 24" fill="none" stroke="currentColor">
                <path d={ARROWS[index]} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
              </svg>
            </button>
          ))}
        </div>
      )}
    </>
  );
}

/**
 * Left at index 0 and right at index 1, in step with turnLabels and with the side passed to turn.
 */
const ARROWS = ['M15 5l-7 7 7 7', 'M9 5l7 7-7 7'] as const;

/**
 * The strip spans the full width, so it lets pointers through to the model between the buttons.
 * The fixed direction keeps the left arrow on the left in right-to-left languages too.
 */
const buttonsStyle: CSSProperties = {
  position: 'absolute',
  bottom: 12,
  left: 0,
  right: 0,
  display: 'flex',
  justifyContent: 'center',
  gap: 12,
  direction: 'ltr',
  pointerEvents: 'none',
};

/**
 * Takes pointer events back, which the strip around it has switched off and would pass on by
 * inheritance.
 */
const buttonStyle: CSSProperties = {
  display: 'grid',
  placeItems: 'center',
  width: 44,
  height: 44,
  padding: 0,
  border: `1px solid ${Look.color.line}`,
  borderRadius: Look.corner.round,
  color: Look.color.text,
  backgroundColor: Look.color.surface,
  cursor: 'pointer',
  touchAction: 'manipulation',
  pointerEvents: 'auto',
};

/**
 * Without touchAction none the browser would take a finger's drag for scrolling or zooming and cut
 * the turning short.
 */
const frameStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  cursor: 'grab',
  touchAction: 'none',
};

/**
 * The translate centres the label on the left and top that showModel sets, and the transition
 * fades its changes of opacity. A drag that begins on a label goes through to the canvas.
 */
const labelStyle: CSSProperties = {
  position: 'absolute',
  padding: '4px 10px',
  borderRadius: Look.corner.round,
  transform: 'translate(-50%, -50%)',
  transition: 'opacity 150ms',
  fontFamily: '-apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontWeight: 600,
  whiteSpace: 'nowrap',
  pointerEvents: 'none',
};
