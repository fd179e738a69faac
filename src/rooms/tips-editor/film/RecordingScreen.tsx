/*
 * Collects clips, filmed here or picked from the library, and adds them to the tip in one go. Each
 * new clip passes through take into useClips and waits there until validate hands the list to
 * addFilms, has the pictures made and returns to the editor. Two flags steer the page: isBusy
 * blocks the buttons during any work, while progress is set during validation alone and replaces
 * the whole page. Every way out by button goes through leave, which asks first if clips would be
 * lost.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import { goToEditTipsHome } from '@/common/navigation/navigationThunks';
import type { ScreenProps } from '@/common/navigation/screenParams';
import { getMainColor } from '@/core/context/design/designSelectors';
import { deleteTips } from '@/core/learner-api/tips-writing/deleteTips';
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import { getTipContent, getTipTitle } from '@/core/model/tip/getters';
import { getTipsTimeline } from '@/core/model/tip/timeline';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { ArrowsClockwiseIcon } from '@/design-system/icons/general/ArrowsClockwiseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { VideoCameraIcon } from '@/design-system/icons/general/VideoCameraIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { FilmCamera } from '@/platform/films/FilmCamera';
import { pickFilm } from '@/platform/films/films';
import type { OwnFilm } from '@/platform/films/types';
import { useEditedTip } from '../stack/editionContext';
import { addFilms } from './addFilms';
import { ClipFilm } from './ClipFilm';
import { EditorHeader } from './EditorHeader';
import { askBefore } from './editFilm';
import { FilmBox } from './FilmBox';
import { makeFrames } from './makeFrames';
import { ProcessingOverlay } from './ProcessingOverlay';
import { RecordingControls } from './RecordingControls';
import { SequenceBar } from './SequenceBar';
import { useClips } from './useClips';
import { useHardwareBack } from './useHardwareBack';
import { usePermissions } from './usePermissions';
import { useRecorder } from './useRecorder';

/** How far the work is, in per cent, when it begins and when the tip has its films. Their pictures take the rest. */
const BEGUN = 5;
const IN_TIP = 50;

/** Films, or takes films from the library, and puts them into the tip together. */
export const RecordingScreen = ({ route: { params = {} } }: ScreenProps<'AddVideoTimeline'>) => {
  // The place in the tip where the films go in, and the one the editor is opened at afterwards.
  const { markerPosition = 0 } = params;
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const mainColor = useAppSelector(getMainColor);
  const tip = useEditedTip();
  // Without permission the camera isn't mounted and the controls are passed as busy, which blocks
  // importing as well as filming.
  const isAllowed = usePermissions(['camera', 'microphone']);
  const { clips, add, removeLast, removeAll, handOver } = useClips(tip.cid);
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  // True while the last clip is shown in place of the camera picture.
  const [isWatching, setIsWatching] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  /** Per cent of what has to be done until the films can be cut. Undefined: nothing is done. */
  const [progress, setProgress] = useState<number>();
  // Undefined while there are no clips, which also hides the button for switching between clip and
  // camera.
  const last = clips.at(-1);

  // Shared by filming and importing. The status is set only if the tip has none yet, so one that
  // already has a status keeps it.
  const take = (film: OwnFilm): void => {
    add(film);
    // From now on its author finds it among the drafts.
    if (!tip.status) dispatch(editTip(tip.cid, (current) => ({ ...current, status: 'draft' })));
  };
  // A clip just filmed is shown at once. An imported one goes through take alone and leaves the
  // view as it is.
  const recorder = useRecorder((film) => {
    take(film);
    setIsWatching(true);
  });
  const { isRecording, elapsed } = recorder;

  // Wraps work that may fail. An error ends here, reported and shown as a toast, so the callers
  // need no handling of their own and isBusy is reset after success and failure alike.
  const during = async (work: () => Promise<void>): Promise<void> => {
    setIsBusy(true);
    try {
      await work();
    } catch (error) {
      captureException(error);
      defaultErrorToast();
    }
    setIsBusy(false);
  };
  const importFilm = () =>
    during(async () => {
      const film = await pickFilm();
      // Picking may end without a film, and then nothing changes.
      if (film) take(film);
    });
  // The order matters. The clips are handed over after addFilms has succeeded; if it throws,
  // handOver is skipped and the error goes on to during.
  const validate = () =>
    during(async () => {
      setProgress(BEGUN);
      try {
        await dispatch(addFilms(tip.cid, clips, markerPosition));
        handOver();
        setProgress(IN_TIP);
        // The pictures fill the second half of the bar: with 40 per cent of them made, it shows 50
        // + 40 * 50 / 100 = 70.
        await dispatch(makeFrames(tip.cid, (made) => setProgress(IN_TIP + (made * (100 - IN_TIP)) / 100)));
        // A browser's own button leads away at any time.
        if (navigation.isFocused()) dispatch(goToEditTipsHome(tip.cid, markerPosition));
      } finally {
        // Also runs after a failure. Otherwise the page would stay on the progress view, where
        // leave does nothing.
        setProgress(undefined);
      }
    });
  // Has three outcomes: nothing during validation, straight back without clips, and a question
  // first when there are some.
  const leave = (): void => {
    // The films are on their way into the tip.
    if (progress !== undefined) return;
    if (!clips.length) {
      goBack();
      return;
    }
    dispatch(
      askBefore({
        text: t('global-user:tipsEdit.recording.looseContentWarning'),
        confirmBtnText: t('global-user:quit'),
        // Runs once the user has confirmed. The tip itself is deleted only if its timeline, title
        // and content are all empty, so a tip with anything in it outlives the clips.
        onConfirm: () => {
          removeAll();
          goBack();
          // It was begun here, and there is nothing in it. One that was begun in a browser may have its texts.
          if (!getTipsTimeline(tip).length && !getTipTitle(tip) && !getTipContent(tip))
            dispatch(deleteTips([tip])).subscribe({ error: captureException });
        },
      }),
    );
  };
  // The device's back button takes the same way as the close button. The call has to stand above
  // the early return below, since hooks must run in the same order on every render.
  useHardwareBack(leave);
  // A running recording takes precedence, so the camera stays in view even if isWatching is still
  // true.
  const isFilmShown = isWatching && last && !isRecording;
  // No onClose is passed, so the progress page shows no close button, in keeping with leave.
  if (progress !== undefined)
    return <ProcessingOverlay text={t('global-user:tipsEdit.processingVideo')} progress={progress} />;
  return (
    <View style={styles.page}>
      <EditorHeader
        lightMode
        disableValidate={!clips.length || isRecording || isBusy}
        onValidate={validate}
        onClose={leave}
      />
      <ScrollView bounces={false}>
        <FilmBox>
          <View style={styles.film}>
            {isAllowed && recorder.isCameraOn && (
              <FilmCamera
                ref={recorder.camera}
                facing={facing}
                onError={(error) => {
                  // A failing camera is reported without leaving the page, so clips already taken
                  // can still be saved.
                  captureException(error);
                  defaultErrorToast();
                }}
                style={styles.camera}
              />
            )}
            {isFilmShown && (
              <View style={styles.watched}>
                <ClipFilm key={last.address} address={last.address} />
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
              <SequenceBar durations={clips.map(({ duration }) => duration)} elapsed={elapsed} />
            )}
          </View>
        </FilmBox>
        <RecordingControls
          hasFilms={clips.length > 0}
          isRecording={isRecording}
          canStop={recorder.canStop}
          isBusy={isBusy || !isAllowed}
          onRecord={recorder.record}
          onStop={recorder.stop}
          onImport={importFilm}
          onRemove={() => {
            // The count is the one before the removal: at 1 no clip will be left to watch, so the
            // view returns to the camera. With more, the clip before becomes the last, and its
            // address as key gives it a fresh player.
            if (clips.length === 1) setIsWatching(false);
            removeLast();
          }}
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
 * The picture is a square with both round buttons laid over its top edge, one in the middle and
 * one at the end, so they don't cover each other when both show.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  film: { width: '100%', aspectRatio: 1, overflow: 'hidden', backgroundColor: Look.color.text },
  camera: { width: '100%', height: '100%' },
  watched: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  round: {
    position: 'absolute',
    top: 12,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: 'white',
  },
  toggle: { alignSelf: 'center' },
  turn: { end: 12 },
  busy: { flexDirection: 'row', justifyContent: 'center', gap: 10, paddingBottom: 20 },
  busyText: { ...Look.type.hint, color: Look.color.text },
});
