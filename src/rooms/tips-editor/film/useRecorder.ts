import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { Ms } from '@/core/model/records/common';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { captureException } from '@/platform/crashReporting/crashReporting';
import type { FilmCameraHandle, OwnFilm } from '@/platform/films/types';
import { SECOND } from './strip';

/** Films with the camera. What was filmed is kept also when the user leaves the page meanwhile. */
export const useRecorder = (onFilm: (film: OwnFilm) => void) => {
  const camera = useRef<FilmCameraHandle>(null);
  const isFocused = useIsFocused();
  const [isRecording, setIsRecording] = useState(false);
  const [elapsed, setElapsed] = useState<Ms>(0);

  useEffect(() => {
    if (!isRecording) return undefined;
    const timer = setInterval(() => setElapsed((time) => time + SECOND), SECOND);
    return () => clearInterval(timer);
  }, [isRecording]);
  useEffect(() => {
    if (!isFocused) camera.current?.stop();
  }, [isFocused]);

  const record = async (): Promise<void> => {
    setElapsed(0);
    setIsRecording(true);
    try {
      const film = await camera.current?.record();
      if (film) onFilm(film);
    } catch (error) {
      captureException(error);
      defaultErrorToast();
    }
    setIsRecording(false);
    setElapsed(0);
  };
  return {
    camera,
    /** Nobody is filmed from a page that lies below another. A film that is being made ends first. */
    isCameraOn: isFocused || isRecording,
    isRecording,
    elapsed,
    // Some cameras give nothing back for less.
    canStop: elapsed > SECOND,
    record,
    stop: () => camera.current?.stop(),
  };
};
