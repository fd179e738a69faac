/*
 * Collects films from the camera or the library in local state and hands them to the tip in one go
 * when the user validates. Until then their files are this screen's to clean up: taking back the
 * last film or leaving deletes them. Import and validation run through during, which holds the
 * busy flag and reports errors. Whether the camera or the last film is seen follows from
 * isWatching and isRecording.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { goBack } from '@/app/navigation/navigationService';
import { goToEditTipsHome } from '@/app/navigation/navigationThunks';
import { getMainColor } from '@/design-system/design/designSelectors';
import { ArrowsClockwiseIcon } from '@/design-system/icons/general/ArrowsClockwiseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import type { Ms } from '@/model/records/common';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { FilmCamera } from '@/platform/films/FilmCamera';
import { pickFilm } from '@/platform/films/films';
import type { OwnFilm } from '@/platform/films/types';
import { removeOwnFile } from '@/platform/ownFiles/ownFiles';
import { RawVideoPlayer } from '@/player/media/RawVideoPlayer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useEditedTip } from '../stack/editionContext';
import { addFilms } from './addFilms';
import { EditorHeader } from './EditorHeader';
import { askBefore } from './editFilm';
import { FilmBox } from './FilmBox';
import { RecordingControls } from './RecordingControls';
import { SequenceBar } from './SequenceBar';
import { usePermissions } from './usePermissions';
import { useRecorder } from './useRecorder';

interface RecordingScreenProps {
  readonly route: { readonly params?: { readonly markerPosition?: Ms } };
}

/** Films, or takes films from the library, and puts them into the tip together. */
export const RecordingScreen = ({ route: { params = {} } }: RecordingScreenProps) => {
  // The place in the tip, in milliseconds, where the films go in and to which the editor returns.
  // Opened without params, the screen takes 0, the start.
  const { markerPosition = 0 } = params;
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const tip = useEditedTip();
  // The camera is mounted only with this permission, and the recording controls count as busy
  // without it.
  const isAllowed = usePermissions(['camera', 'microphone']);
  const [films, setFilms] = useState<readonly OwnFilm[]>([]);
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  const [isWatching, setIsWatching] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  // Only the last film can be watched or taken back. It is undefined while there is none.
  const last = films.at(-1);

  // Works on the known list and not on films: a recording or an import ends later than the render
  // that started it, and a list from that render could lack a film.
  const add = (film: OwnFilm): void => setFilms((known) => [...known, film]);
  // A fresh recording is shown at once. An imported film is added without changing the view.
  const recorder = useRecorder((film) => {
    add(film);
    setIsWatching(true);
  });
  const { isRecording, elapsed } = recorder;

  // Runs one slow step with the busy flag set. Errors end here, so the callers need no catch of
  // their own, and the steps after a failed await inside the work are skipped.
  const during = async (work: () => Promise<void>): Promise<void> => {
    setIsBusy(true);
    try {
      await work();
    } catch (error) {
      captureException(error);
      defaultErrorToast();
    }
    // Comes after the catch, so the screen is usable again after a failure too.
    setIsBusy(false);
  };
  const importFilm = () =>
    during(async () => {
      const film = await pickFilm();
      // A picker closed without a choice gives no film, and that is not an error.
      if (film) add(film);
    });
  const validate = () =>
    during(async () => {
      // The list is emptied only after the films are in the tip. If adding fails, they stay on the
      // screen and the user can validate again.
      await dispatch(addFilms(tip.cid, films, markerPosition));
      // Empties the list without deleting the files, unlike removeLast and leave, because the tip
      // has been given these films.
      setFilms([]);
      dispatch(goToEditTipsHome(tip.cid, markerPosition));
    });
  // Nobody waits for the deletion. A file that can't be removed is reported, and the others and
  // the navigation go on.
  const forget = (forgotten: readonly OwnFilm[]): void => {
    for (const { address } of forgotten) removeOwnFile(address).catch(captureException);
  };
  const removeLast = (): void => {
    // With the only film gone there is nothing left to watch. Without this, the next imported film
    // would open in the player by itself.
    if (films.length === 1) setIsWatching(false);
    // Of the films a and b, a stays in the list and the file of b is deleted.
    setFilms(films.slice(0, -1));
    forget(films.slice(-1));
  };
  // With no films nothing can be lost, so the screen closes without a question.
  const leave = (): void => {
    if (!films.length) {
      goBack();
      return;
    }
    dispatch(
      askBefore({
        text: t('global-user:tipsEdit.recording.looseContentWarning'),
        confirmBtnText: t('global-user:quit'),
        // The files are deleted only once the user has confirmed, so films and files are still
        // there for one who stays.
        onConfirm: () => {
          forget(films);
          goBack();
        },
      }),
    );
  };
  // A running recording takes precedence over the player, so the user sees what the camera films.
  // Also false without a film, whatever isWatching says.
  const isFilmShown = isWatching && last && !isRecording;
  return (
    <View style={styles.page}>
      <EditorHeader
        lightMode
        disableValidate={!films.length || isRecording || isBusy}
        onValidate={validate}
        onClose={leave}
      />
      <ScrollView bounces={false}>
        <FilmBox>
          <View style={styles.film}>
            {isAllowed && (
              <FilmCamera
                ref={recorder.camera}
                facing={facing}
                onError={(error) => {
                  // Errors of the camera arrive outside of during, so they are reported and shown
                  // here.
                  captureException(error);
                  defaultErrorToast();
                }}
                style={styles.camera}
              />
            )}
            {isFilmShown && (
              <View style={styles.watched}>
                <RawVideoPlayer
                  key={last.address}
                  source={{ uri: last.address }}
                  accessibilityLabel={t('global-user:tipsEdit.videoActionBar.video')}
                  style={styles.camera}
                />
              </View>
            )}
            {last && !isRecording && (
              <Pressable
                role="button"
                aria-label={t(`global-user:accessibility.button.${isWatching ? 'videoPause' : 'videoPlay'}`)}
                onPress={() => setIsWatching(!isWatching)}
                style={[styles.round, styles.toggle]}
              >
                {isWatching ? (
                  <VideoCameraIcon size={24} color={mainColor} />
                ) : (
                  <PlayIcon size={24} color={mainColor} />
                )}
              </Pressable>
            )}
            {!isRecording && !isFilmShown && (
              <Pressable
                role="button"
                aria-label={t('global-user:imageChooser.camera')}
                onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
                style={[styles.round, styles.turn]}
              >
                <ArrowsClockwiseIcon size={24} color={mainColor} />
              </Pressable>
            )}
            {!isFilmShown && (
              <SequenceBar durations={films.map(({ duration }) => duration)} elapsed={elapsed} />
            )}
          </View>
        </FilmBox>
        <RecordingControls
          hasFilms={films.length > 0}
          isRecording={isRecording}
          canStop={recorder.canStop}
          isBusy={isBusy || !isAllowed}
          onRecord={recorder.record}
          onStop={recorder.stop}
          onImport={importFilm}
          onRemove={removeLast}
        />
        {isBusy && (
          <View role="status" style={styles.busy}>
            <ActivityIndicator color={mainColor} />
            <Text style={styles.busyText}>{t('global-user:tipsEdit.processingVideo')}</Text>
          </View>
        )}
      </ScrollView>
    </View>
  );
};

/**
 * The watched film lies over the camera, which stays mounted below it and is there again when the
 * user switches back. Both round buttons sit at the same height, the toggle in the middle and the
 * turn button at the end side, which is the left one in a right-to-left layout.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  film: { width: '100%', aspectRatio: 1, overflow: 'hidden', backgroundColor: '#272241' },
  camera: { width: '100%', height: '100%' },
  watched: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  round: {
    position: 'absolute',
    top: 12,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'white',
  },
  toggle: { alignSelf: 'center' },
  turn: { end: 12 },
  busy: { flexDirection: 'row', justifyContent: 'center', gap: 10, paddingBottom: 20 },
  busyText: { fontSize: 14, lineHeight: 20, color: '#272241' },
});
