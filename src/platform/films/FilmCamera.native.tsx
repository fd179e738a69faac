import { CameraView } from 'expo-camera';
import { useKeepAwake } from 'expo-keep-awake';
import { useImperativeHandle, useRef, useState } from 'react';
import { keepFilm } from './films.native';
import { type FilmCameraProps, toRecordedLength } from './types';

/** What the camera sees, to be filmed. The screen stays on meanwhile. */
export const FilmCamera = ({ ref, facing, onError, style }: FilmCameraProps) => {
  const camera = useRef<CameraView>(null);
  // Not every camera can film squares.
  const [ratio, setRatio] = useState<'1:1' | '4:3'>('1:1');
  /** Opening a camera takes a moment, also when the user films at once. */
  const [opening] = useState(() => {
    let open = (): void => {};
    const isOpen = new Promise<void>((resolve) => {
      open = resolve;
    });
    return { isOpen, open };
  });
  useKeepAwake();
  useImperativeHandle(ref, () => ({
    record: async () => {
      await opening.isOpen;
      const recorded = await camera.current?.recordAsync();
      if (!recorded) return null;
      const film = await keepFilm(recorded.uri);
      // The page showed a square of it: players show that square, too.
      return { ...film, duration: toRecordedLength(film.duration), ratio: 1 };
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      mode="video"
      facing={facing}
      ratio={ratio}
      videoQuality="720p"
      onCameraReady={opening.open}
      onMountError={(error) => (ratio === '1:1' ? setRatio('4:3') : onError(error))}
      style={style}
    />
  );
};
