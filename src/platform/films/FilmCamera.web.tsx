import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { keepOwnFile } from '@/platform/ownFiles/ownFiles';
import { readFilm } from './readFilm.web';
import type { FilmCameraProps, OwnFilm } from './types';

/** The first is what every other device can play. */
const TYPES = ['video/mp4', 'video/webm'];
const SIDE = 720;

const stopStream = (stream: MediaStream | null): void => {
  for (const track of stream?.getTracks() ?? []) track.stop();
};

const record = (recorder: MediaRecorder): Promise<OwnFilm | null> =>
  new Promise((resolve, reject) => {
    const pieces: Blob[] = [];
    const keep = async (): Promise<OwnFilm | null> => {
      const [type = ''] = recorder.mimeType.split(';');
      const file = new Blob(pieces, { type });
      if (!file.size) return null;
      const { duration, ratio } = await readFilm(file);
      return { address: await keepOwnFile(file, type), duration, ratio };
    };
    recorder.ondataavailable = ({ data }) => pieces.push(data);
    recorder.onstop = () => keep().then(resolve, reject);
    recorder.onerror = () => reject(new Error('The recording broke off'));
    recorder.start();
  });

/** What the camera sees, to be filmed. */
export const FilmCamera = ({ ref, facing, onError, style }: FilmCameraProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const stream = useRef<MediaStream>(null);
  const recorder = useRef<MediaRecorder>(null);
  const fail = useEffectEvent((error: unknown) => onError(error));

  useImperativeHandle(ref, () => ({
    record: async () => {
      if (!stream.current) return null;
      const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
      recorder.current = new MediaRecorder(stream.current, { mimeType });
      return record(recorder.current);
    },
    stop: () => {
      if (recorder.current?.state === 'recording') recorder.current.stop();
    },
  }));

  useEffect(() => {
    let isOpen = true;
    const start = async (): Promise<void> => {
      const opened = await navigator.mediaDevices.getUserMedia({
        audio: true,
        video: {
          facingMode: facing === 'front' ? 'user' : 'environment',
          width: SIDE,
          height: SIDE,
        },
      });
      if (!isOpen) {
        stopStream(opened);
        return;
      }
      stream.current = opened;
      if (video.current) video.current.srcObject = opened;
    };
    start().catch((error: unknown) => {
      if (isOpen) fail(error);
    });
    return () => {
      isOpen = false;
      stopStream(stream.current);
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
