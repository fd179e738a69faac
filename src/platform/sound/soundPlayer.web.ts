/*
 * Plays sound through a new audio element and ignores any title.
 */
import { createElementPlayer } from '@/platform/video/elementPlayer.web';
import type { CreatePlayer } from '@/platform/video/types';

export const createSoundPlayer: CreatePlayer = (tell) => createElementPlayer(new Audio(), tell);
