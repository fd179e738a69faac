import { t } from '../authored';
import * as b from './builders';
import * as q from './questions';

/** Lessons 1 to 4: questions with answers to choose from. */
export const choiceQuestionLessons = [
  b.lesson({
    number: 1,
    title: t('Fire: the first minutes', 'Incendie : les premières minutes'),
    summary: t('What counts when you notice smoke.', 'Ce qui compte quand vous remarquez de la fumée.'),
    sign: 'fire',
    colour: 'red',
    categories: [2],
    chapters: [
      b.chapter({
        title: t('Smoke in the corridor', 'De la fumée dans le couloir'),
        sign: 'fire',
        pages: [
          b.page(
            'standard',
            t('Alarm first', "L'alarme d'abord"),
            t(
              '# Alarm first\n\nA small fire doubles in size **every minute**. Whoever notices it raises the alarm at once, and only then thinks of anything else.\n\n- Press the nearest red button.\n- Call out loud: "Fire!"\n- Leave by the marked way, and close the doors behind you.',
              "# L'alarme d'abord\n\nUn petit feu double de taille **chaque minute**. La personne qui le remarque donne l'alarme aussitôt, et ne pense au reste qu'ensuite.\n\n- Appuyez sur le bouton rouge le plus proche.\n- Criez : « Au feu ! »\n- Sortez par le chemin balisé et fermez les portes derrière vous.",
            ),
          ),
        ],
        quizz: b.quizz([
          q.simple(
            t(
              'You see smoke in a corridor. What do you do first?',
              'Vous voyez de la fumée dans un couloir. Que faites-vous en premier ?',
            ),
            [
              [t('Raise the alarm', "Je donne l'alarme"), true],
              [t('Look for the source', "Je cherche l'origine")],
              [t('Open a window', "J'ouvre une fenêtre")],
              [t('Fetch my coat', 'Je vais chercher mon manteau')],
            ],
            t(
              'Every minute counts: others can only leave when they know.',
              'Chaque minute compte : les autres ne peuvent sortir que s’ils savent.',
            ),
          ),
          q.simple(
            t('Which way out do you take?', 'Par où sortez-vous ?'),
            [
              [t('The marked way', 'Par le chemin balisé'), true],
              [t('The lift', "Par l'ascenseur")],
              [t('The way I came in', 'Par où je suis entré')],
            ],
            t('A lift can stop between two floors.', "Un ascenseur peut s'arrêter entre deux étages."),
          ),
          q.simple(
            t('What do you do with the doors behind you?', 'Que faites-vous des portes derrière vous ?'),
            [
              [t('Close them', 'Je les ferme'), true],
              [t('Leave them open', 'Je les laisse ouvertes')],
              [t('Lock them', 'Je les verrouille')],
            ],
            t(
              'A closed door holds the smoke back. A locked one traps people.',
              'Une porte fermée retient la fumée. Une porte verrouillée enferme des gens.',
            ),
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 2,
    title: t('Protecting your hearing', 'Protéger son ouïe'),
    summary: t('Noise does its harm without hurting.', 'Le bruit abîme sans faire mal.'),
    sign: 'ear-muffs',
    colour: 'blue',
    categories: [3],
    chapters: [
      b.chapter({
        title: t('Loud places', 'Les endroits bruyants'),
        sign: 'ear',
        pages: [
          b.page(
            'standard',
            t('How loud is too loud?', 'À partir de quand est-ce trop fort ?'),
            t(
              '# How loud is too loud?\n\nIf you have to **raise your voice** to be understood at arm’s length, your ears need protection. What is lost does not come back.\n\n1. Put the protection on *before* you enter.\n2. Keep it on the whole time: one minute without it undoes an hour with it.',
              "# À partir de quand est-ce trop fort ?\n\nSi vous devez **élever la voix** pour être compris à une longueur de bras, vos oreilles ont besoin de protection. Ce qui est perdu ne revient pas.\n\n1. Mettez la protection *avant* d'entrer.\n2. Gardez-la tout le temps : une minute sans elle annule une heure avec elle.",
            ),
          ),
        ],
        quizz: b.quizz([
          q.multiple(
            t('What protects your hearing?', "Qu'est-ce qui protège votre ouïe ?"),
            [
              [t('Ear plugs', "Des bouchons d'oreilles"), true],
              [t('Ear muffs', 'Un casque antibruit'), true],
              [t('Safety glasses', 'Des lunettes de sécurité')],
              [t('Gloves', 'Des gants')],
            ],
            t(
              'Plugs and muffs can even be worn together.',
              'Bouchons et casque peuvent même se porter ensemble.',
            ),
          ),
          q.multiple(
            t('Which are signs that it is too loud?', 'Quels signes montrent que c’est trop fort ?'),
            [
              [t('You must shout to be heard', 'Il faut crier pour être entendu'), true],
              [t('Your ears ring afterwards', 'Vos oreilles sifflent après'), true],
              [t('The floor is wet', 'Le sol est mouillé')],
            ],
          ),
          q.multiple(
            t('When do you wear the protection?', 'Quand portez-vous la protection ?'),
            [
              [t('Before I enter', "Avant d'entrer"), true],
              [t('The whole time inside', 'Tout le temps à l’intérieur'), true],
              [t('Only when it hurts', 'Seulement quand cela fait mal')],
            ],
            t('Pain comes much too late.', 'La douleur vient bien trop tard.'),
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 3,
    title: t('When someone collapses', "Quand quelqu'un s'effondre"),
    summary: t('Four steps that anybody can take.', 'Quatre gestes à la portée de tous.'),
    sign: 'heartbeat',
    colour: 'red',
    categories: [4],
    chapters: [
      b.chapter({
        title: t('In this order', 'Dans cet ordre'),
        sign: 'heartbeat',
        pages: [
          b.page(
            'standard',
            t('You can only help', "Vous ne pouvez qu'aider"),
            t(
              '# You can only help\n\nThe one mistake is to do nothing. Stay calm, speak loudly, and ask somebody **by name** to call for help.',
              "# Vous ne pouvez qu'aider\n\nLa seule erreur est de ne rien faire. Restez calme, parlez fort et demandez à quelqu'un, **par son nom**, d'appeler les secours.",
            ),
          ),
        ],
        quizz: b.quizz([
          q.order(t('Put the steps in order.', 'Mettez les gestes dans l’ordre.'), [
            t('Make the place safe', 'Sécuriser le lieu'),
            t('Check for a response', 'Vérifier s’il y a une réaction'),
            t('Call for help', 'Appeler les secours'),
            t('Start chest compressions', 'Commencer les compressions'),
          ]),
          q.order(
            t(
              'What do you say on the phone, and in what order?',
              'Que dites-vous au téléphone, et dans quel ordre ?',
            ),
            [
              t('Where it happened', 'Où cela s’est passé'),
              t('What happened', 'Ce qui s’est passé'),
              t('How many are hurt', 'Combien sont blessés'),
            ],
          ),
          q.order(t('The defibrillator has arrived.', 'Le défibrillateur est arrivé.'), [
            t('Switch it on', "L'allumer"),
            t('Stick on the pads', 'Coller les électrodes'),
            t('Do what it says', "Suivre ce qu'il dit"),
          ]),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 4,
    title: t('Lifting without harm', 'Porter sans se blesser'),
    summary: t('Your back remembers every load.', 'Votre dos se souvient de chaque charge.'),
    sign: 'parcel',
    colour: 'yellow',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Close, straight, slow', 'Près, droit, lentement'),
        sign: 'parcel',
        pages: [
          b.page(
            'standard',
            t('Three words', 'Trois mots'),
            t(
              '# Close, straight, slow\n\nBend your knees, not your back. Hold the load **close to your body**. Turn with your feet, never with your hips.',
              '# Près, droit, lentement\n\nPliez les genoux, pas le dos. Tenez la charge **près du corps**. Tournez avec les pieds, jamais avec les hanches.',
            ),
          ),
        ],
        quizz: b.quizz([
          q.trueFalse(
            t('Keep the load close to your body.', 'Gardez la charge près du corps.'),
            true,
            t(
              'At arm’s length it weighs ten times as much on your back.',
              'À bout de bras, elle pèse dix fois plus sur le dos.',
            ),
          ),
          q.trueFalse(
            t(
              'A light load may be lifted with a round back.',
              'Une charge légère peut se porter le dos rond.',
            ),
            false,
            t(
              'Most injuries come from light loads, lifted carelessly.',
              'La plupart des blessures viennent de charges légères, portées sans attention.',
            ),
          ),
          q.trueFalse(
            t('Two people lift at a count of three.', 'À deux, on soulève au compte de trois.'),
            true,
          ),
        ]),
      }),
    ],
  }),
];
