/*
 * Shows the camera's picture live in the page and films it with the browser's own recorder. An
 * effect opens a stream for the wanted side and leaves its promise in a ref; `record` waits for
 * that promise, so it can be called before the camera is open. `stop` only ends the recorder: the
 * film comes out of the promise that `record` gave, once the pieces are joined, measured and kept.
 */
import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { keepOwnFile } from '@/platform/ownFiles/ownFiles';
import { readFilm } from './readFilm.web';
import { type FilmCameraProps, type OwnFilm, toRecordedLength } from './types';

/** The first is what every other device can play. */
const TYPES = ['video/mp4', 'video/webm'];
const SIDE = 720;

const stopStream = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
};

/** Also fails as a promise where the page may use no camera at all. */
const openCamera = async (facing: FilmCameraProps['facing']): Promise<MediaStream> =>
  navigator.mediaDevices.getUserMedia({
    audio: true,
    video: { facingMode: facing === 'front' ? 'user' : 'environment', width: SIDE, height: SIDE },
  });

const record = (recorder: MediaRecorder): Promise<OwnFilm | null> =>
  new Promise((resolve, reject) => {
    const pieces: Blob[] = [];
    const keep = async (): Promise<OwnFilm | null> => {
      // Cuts off the codecs: `video/webm;codecs=vp8` becomes `video/webm`.
      const [type = ''] = recorder.mimeType.split(';');
      const file = new Blob(pieces, { type });
      if (!file.size) return null;
      const { duration, ratio } = await readFilm(file);
      return { address: await keepOwnFile(file, type), duration: toRecordedLength(duration), ratio };
    };
    recorder.ondataavailable = ({ data }) => pieces.push(data);
    // The last piece is delivered before this event, so `pieces` is complete here. A film that
    // cannot be read or kept rejects the same promise.
    recorder.onstop = () => keep().then(resolve, reject);
    recorder.onerror = () => reject(new Error('The recording broke off'));
    recorder.start();
  });

/** What the camera sees, to be filmed. */
export const FilmCamera = ({ ref, facing, onError, style }: FilmCameraProps) => {
  const video = useRef<HTMLVideoElement>(null);
  /** Opening a camera takes a moment, also when the user films at once. */
  const stream = useRef<Promise<MediaStream>>(null);
  const recorder = useRef<MediaRecorder>(null);
  // Calls the newest `onError` without being a dependency, so a new function from the parent does
  // not reopen the camera.
  const fail = useEffectEvent((error: unknown) => onError(error));

  useImperativeHandle(ref, () => ({
    record: async () => {
      const opened = await stream.current;
      if (!opened) return null;
      // Where neither type is supported this is undefined, and the browser picks a format itself.
      const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
      recorder.current = new MediaRecorder(opened, { mimeType });
      return record(recorder.current);
    },
    stop: () => {
      if (recorder.current?.state === 'recording') recorder.current.stop();
    },
  }));

  useEffect(() => {
    const opening = openCamera(facing);
    stream.current = opening;
    let isOpen = true;
    opening.then(
      (opened) => {
        if (isOpen && video.current) video.current.srcObject = opened;
      },
      (error: unknown) => {
        if (isOpen) fail(error);
      },
    );
    return () => {
      isOpen = false;
      // Also stops a stream that opens only after the side has changed or the view has gone;
      // otherwise that camera would stay on.
      opening.then(stopStream, () => {});
    };
  }, [facing]);
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ objectFit: 'cover', ...(StyleSheet.flatten(style) as CSSProperties) }}
    />
  );
};
