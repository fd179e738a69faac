/*
 * Makes a video element, lets createElementPlayer drive it, and hands out both as one object for
 * whoever shows the picture.
 */
import { createElementPlayer } from './elementPlayer.web';
import type { CreatePlayer, Player } from './types';

export interface VideoPlayer extends Player {
  readonly element: HTMLVideoElement;
}

export const createVideoPlayer: CreatePlayer<VideoPlayer> = (tell) => {
  const element = document.createElement('video');
  element.playsInline = true;
  element.preload = 'metadata';
  return { element, ...createElementPlayer(element, tell) };
};
