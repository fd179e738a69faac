/*
 * Holds the terms of use: a version number beside one text, given in English first and French
 * second.
 */
import { t } from './authored';

/**
 * Both texts carry the same three points, so they have to change together.
 */
export const TERMS = {
  version: 2,
  content: t(
    '# Terms of use\n\nThis is a demo. Nothing that you do here reaches anybody else, and nobody in it is real.\n\n1. Try everything.\n2. Write nothing that you would not like to read again.\n3. Whoever starts the demo anew forgets all that was done in it.',
    "# Conditions d'utilisation\n\nCeci est une démonstration. Rien de ce que vous y faites n'atteint quelqu'un d'autre, et personne n'y est réel.\n\n1. Essayez tout.\n2. N'écrivez rien que vous n'aimeriez pas relire.\n3. Relancer la démonstration à neuf efface tout ce qui y a été fait.",
  ),
};
