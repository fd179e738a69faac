import { t } from '../text';
import * as b from './builders';

/** Lessons 1 to 12: each shows one type of question. */
export const questionTypeLessons = [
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
          b.simple(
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
          b.simple(
            t('Which way out do you take?', 'Par où sortez-vous ?'),
            [
              [t('The marked way', 'Par le chemin balisé'), true],
              [t('The lift', "Par l'ascenseur")],
              [t('The way I came in', 'Par où je suis entré')],
            ],
            t('A lift can stop between two floors.', "Un ascenseur peut s'arrêter entre deux étages."),
          ),
          b.simple(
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
    sign: 'headphones',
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
          b.multiple(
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
          b.multiple(
            t('Which are signs that it is too loud?', 'Quels signes montrent que c’est trop fort ?'),
            [
              [t('You must shout to be heard', 'Il faut crier pour être entendu'), true],
              [t('Your ears ring afterwards', 'Vos oreilles sifflent après'), true],
              [t('The floor is wet', 'Le sol est mouillé')],
            ],
          ),
          b.multiple(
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
          b.order(t('Put the steps in order.', 'Mettez les gestes dans l’ordre.'), [
            t('Make the place safe', 'Sécuriser le lieu'),
            t('Check for a response', 'Vérifier s’il y a une réaction'),
            t('Call for help', 'Appeler les secours'),
            t('Start chest compressions', 'Commencer les compressions'),
          ]),
          b.order(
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
          b.order(t('The defibrillator has arrived.', 'Le défibrillateur est arrivé.'), [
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
    sign: 'package',
    colour: 'yellow',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Close, straight, slow', 'Près, droit, lentement'),
        sign: 'package',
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
          b.trueFalse(
            t('Keep the load close to your body.', 'Gardez la charge près du corps.'),
            true,
            t(
              'At arm’s length it weighs ten times as much on your back.',
              'À bout de bras, elle pèse dix fois plus sur le dos.',
            ),
          ),
          b.trueFalse(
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
          b.trueFalse(
            t('Two people lift at a count of three.', 'À deux, on soulève au compte de trois.'),
            true,
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 5,
    title: t('Sorting waste', 'Trier les déchets'),
    summary: t('Recycling or general waste?', 'Recyclage ou ordures ménagères ?'),
    sign: 'recycle',
    colour: 'green',
    categories: [8],
    chapters: [
      b.chapter({
        title: t('Two bins', 'Deux bacs'),
        sign: 'recycle',
        pages: [
          b.page(
            'standard',
            t('Clean and empty', 'Propre et vide'),
            t(
              '# Clean and empty\n\nWhat goes into the yellow bin must be **empty**, not spotless. One greasy box spoils a whole bag.',
              '# Propre et vide\n\nCe qui va dans le bac jaune doit être **vide**, pas impeccable. Une boîte grasse gâche tout un sac.',
            ),
          ),
        ],
        quizz: b.quizz([
          b.swipeCards(
            t('Where does it go?', 'Où est-ce que cela va ?'),
            [t('Recycling', 'Recyclage'), t('General waste', 'Ordures')],
            [
              [t('Cardboard box', 'Carton'), 0, 'package'],
              [t('Glass bottle', 'Bouteille en verre'), 0, 'beer-bottle'],
              [t('Drinks can', 'Canette'), 0, 'wine'],
              [t('Used tissue', 'Mouchoir usagé'), 1, 'trash'],
              [t('Broken cup', 'Tasse cassée'), 1, 'coffee'],
            ],
          ),
          b.swipeCards(
            t('Paper or not?', 'Papier ou non ?'),
            [t('Paper', 'Papier'), t('Not paper', 'Pas du papier')],
            [
              [t('Newspaper', 'Journal'), 0, 'newspaper'],
              [t('Envelope', 'Enveloppe'), 0, 'files'],
              [t('Coffee cup', 'Gobelet à café'), 1, 'coffee'],
            ],
            t(
              'Cups for coffee have a film of plastic inside.',
              'Les gobelets ont un film plastique à l’intérieur.',
            ),
          ),
          b.swipeCards(
            t('On or off at night?', 'Allumé ou éteint la nuit ?'),
            [t('On', 'Allumé'), t('Off', 'Éteint')],
            [
              [t('Emergency light', 'Éclairage de secours'), 0, 'lightbulb'],
              [t('Coffee machine', 'Machine à café'), 1, 'coffee'],
            ],
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 6,
    title: t('Spot the hazards', 'Repérer les dangers'),
    summary: t('A storeroom, and what is wrong with it.', 'Une réserve, et ce qui n’y va pas.'),
    sign: 'warning',
    colour: 'yellow',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Look around', 'Regardez autour de vous'),
        sign: 'warehouse',
        pages: [
          b.page(
            'standard',
            t('Three looks', 'Trois regards'),
            t(
              '# Three looks\n\nBefore you start, look at the **way out**, at the **floor** and **up**.',
              '# Trois regards\n\nAvant de commencer, regardez la **sortie**, le **sol** et **en haut**.',
            ),
          ),
        ],
        quizz: b.quizz([
          b.imageMap(
            t('Touch the sign that warns of danger.', 'Touchez le signe qui avertit du danger.'),
            'warning',
            [[t('Warning sign', 'Panneau de danger'), true, [900, 500, 1200, 2000]]],
          ),
          b.imageMap(t('Where is the way out?', 'Où est la sortie ?'), 'door-open', [
            [t('Open door', 'Porte ouverte'), true, [900, 500, 1200, 2000]],
          ]),
          b.imageMap(
            t('Touch what you never block.', 'Touchez ce que vous ne bloquez jamais.'),
            'fire-extinguisher',
            [[t('Extinguisher', 'Extincteur'), true, [900, 500, 1200, 2000]]],
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 7,
    title: t('Safety signs', 'Panneaux de sécurité'),
    summary: t('Four signs that you pass every day.', 'Quatre panneaux que vous croisez chaque jour.'),
    sign: 'prohibit',
    colour: 'blue',
    categories: [1],
    chapters: [
      b.chapter({
        title: t('Colours speak', 'Les couleurs parlent'),
        sign: 'prohibit',
        pages: [
          b.page(
            'standard',
            t('Colours speak', 'Les couleurs parlent'),
            t(
              '# Colours speak\n\n- **Green** shows the way.\n- **Red** forbids, or marks what fights fire.\n- **Blue** tells what you must wear.\n- **Yellow** warns.',
              '# Les couleurs parlent\n\n- Le **vert** montre le chemin.\n- Le **rouge** interdit, ou signale la lutte contre le feu.\n- Le **bleu** dit ce qu’il faut porter.\n- Le **jaune** avertit.',
            ),
          ),
        ],
        quizz: b.quizz([
          b.labelMatching(
            t('What does each side say?', 'Que dit chaque côté ?'),
            'hard-hat',
            [
              [t('Wear a helmet', 'Portez un casque'), [1000, 600, 1000, 900]],
              [t('Emergency exit', 'Sortie de secours'), [200, 2100, 900, 600]],
              [t('First aid', 'Premiers secours'), [1900, 2100, 900, 600]],
            ],
            [t('Staff only', 'Réservé au personnel')],
          ),
          b.labelMatching(t('Top and bottom', 'Haut et bas'), 'fire-extinguisher', [
            [t('Handle', 'Poignée'), [1000, 300, 1000, 700]],
            [t('Cylinder', 'Bouteille'), [1000, 1400, 1000, 1200]],
          ]),
          b.labelMatching(t('Left and right', 'Gauche et droite'), 'handshake', [
            [t('Left hand', 'Main gauche'), [300, 1000, 1000, 1000]],
            [t('Right hand', 'Main droite'), [1700, 1000, 1000, 1000]],
          ]),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 8,
    title: t('Answering a complaint', 'Répondre à une réclamation'),
    summary: t('Four small steps that keep a customer.', 'Quatre petits pas qui gardent un client.'),
    sign: 'chats',
    colour: 'purple',
    categories: [5],
    author: 5,
    chapters: [
      b.chapter({
        title: t('First, listen', "D'abord, écouter"),
        sign: 'headset',
        pages: [
          b.page(
            'standard',
            t('First, listen', "D'abord, écouter"),
            t(
              '# First, listen\n\nLet the caller finish. **Then** say that you are sorry, whoever is at fault: you are sorry that it happened.',
              "# D'abord, écouter\n\nLaissez la personne finir. Dites **ensuite** que vous êtes désolé, quel que soit le responsable : vous êtes désolé que cela soit arrivé.",
            ),
          ),
        ],
        quizz: b.quizz([
          b.gapFill(
            t('Complete the advice.', 'Complétez le conseil.'),
            t(
              'First {a}, then say {b}, and answer within {c} working days.',
              "D'abord {a}, puis dites {b}, et répondez sous {c} jours ouvrés.",
            ),
            [
              {
                tag: 'a',
                words: [
                  [t('listen', 'écouter'), true],
                  [t('explain', 'expliquer')],
                  [t('defend', 'défendre')],
                ],
              },
              { tag: 'b', text: t('sorry', 'désolé') },
              { tag: 'c', number: 2 },
            ],
          ),
          b.gapFill(
            t('And at the end?', 'Et à la fin ?'),
            t('Say {a} for the call.', 'Dites {a} pour cet appel.'),
            [{ tag: 'a', text: t('thank you', 'merci') }],
          ),
          b.gapFill(
            t('Your voice', 'Votre voix'),
            t('Stay {a} and speak {b}.', 'Restez {a} et parlez {b}.'),
            [
              { tag: 'a', words: [[t('calm', 'calme'), true], [t('silent', 'muet')]] },
              { tag: 'b', words: [[t('slowly', 'lentement'), true], [t('loudly', 'fort')]] },
            ],
          ),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 9,
    title: t('Your opinion counts', 'Votre avis compte'),
    summary: t('Three faces to choose.', 'Trois visages à choisir.'),
    sign: 'smiley',
    colour: 'yellow',
    categories: [5],
    minutes: 1,
    chapters: [
      b.chapter({
        title: t('Tell us', 'Dites-nous'),
        sign: 'smiley',
        pages: [
          b.page(
            'standard',
            t('No wrong answers', 'Aucune mauvaise réponse'),
            t(
              '# No wrong answers\n\nWe read every one.',
              '# Aucune mauvaise réponse\n\nNous les lisons toutes.',
            ),
          ),
        ],
        quizz: b.quizz(
          [
            b.satisfaction(t('How did you like this course?', 'Avez-vous aimé ce cours ?')),
            b.satisfaction(t('And the pictures?', 'Et les images ?')),
            b.satisfaction(t('And its length?', 'Et sa durée ?')),
          ],
          { type: 'survey' },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 10,
    title: t('How sure do you feel?', 'Vous sentez-vous sûr de vous ?'),
    summary: t('A look at yourself, from one to five.', 'Un regard sur vous-même, de un à cinq.'),
    sign: 'gauge',
    colour: 'teal',
    categories: [1],
    minutes: 1,
    chapters: [
      b.chapter({
        title: t('From one to five', 'De un à cinq'),
        sign: 'gauge',
        pages: [
          b.page(
            'standard',
            t('Just for you', 'Juste pour vous'),
            t(
              '# Just for you\n\nOne means "not at all", five means "at any time".',
              '# Juste pour vous\n\nUn veut dire « pas du tout », cinq « à tout moment ».',
            ),
          ),
        ],
        quizz: b.quizz(
          [
            b.evaluation(
              t('I could use a fire extinguisher today.', "Je saurais utiliser un extincteur aujourd'hui."),
            ),
            b.evaluation(t('I know where the first-aid box is.', 'Je sais où est la trousse de secours.')),
            b.evaluation(t('I know the way out in the dark.', 'Je connais la sortie dans le noir.')),
          ],
          { type: 'survey' },
        ),
      }),
    ],
  }),
  b.lesson({
    number: 11,
    title: t('Right by numbers', 'Les bons chiffres'),
    summary: t('The numbers behind a heart that beats.', 'Les chiffres derrière un cœur qui bat.'),
    sign: 'heart',
    colour: 'red',
    categories: [4],
    chapters: [
      b.chapter({
        title: t('Thirty and two', 'Trente et deux'),
        sign: 'heart',
        pages: [
          b.page(
            'standard',
            t('Thirty and two', 'Trente et deux'),
            t(
              '# Thirty and two\n\n**Thirty** compressions, **two** breaths, and again. Press five centimetres deep, about a hundred times a minute.',
              '# Trente et deux\n\n**Trente** compressions, **deux** insufflations, et on recommence. Appuyez de cinq centimètres, environ cent fois par minute.',
            ),
          ),
        ],
        quizz: b.quizz([
          b.freeNumber(
            t(
              'How many chest compressions before two breaths?',
              'Combien de compressions avant deux insufflations ?',
            ),
            30,
          ),
          b.freeNumber(t('How deep, in centimetres?', 'De combien de centimètres ?'), 5, 1),
          b.freeNumber(t('How often a minute?', 'Combien de fois par minute ?'), 100, 20),
        ]),
      }),
    ],
  }),
  b.lesson({
    number: 12,
    title: t('Words of data protection', 'Les mots de la protection des données'),
    summary: t('Three words that everybody should know.', 'Trois mots que chacun devrait connaître.'),
    sign: 'fingerprint',
    colour: 'teal',
    categories: [7],
    chapters: [
      b.chapter({
        title: t('Whose data?', 'Les données de qui ?'),
        sign: 'lock-key',
        pages: [
          b.page(
            'standard',
            t('Whose data?', 'Les données de qui ?'),
            t(
              '# Whose data?\n\nA name, a number plate, a voice: whatever leads to one person is **personal data**. It belongs to that person, not to us.',
              '# Les données de qui ?\n\nUn nom, une plaque, une voix : tout ce qui mène à une personne est une **donnée personnelle**. Elle appartient à cette personne, pas à nous.',
            ),
          ),
        ],
        quizz: b.quizz([
          b.freeText(
            t(
              'What do we call information about a person we can identify?',
              'Comment appelle-t-on une information sur une personne identifiable ?',
            ),
            [t('personal data', 'données personnelles')],
            2,
          ),
          b.freeText(
            t(
              'What opens your account, and nobody else may know?',
              'Qu’est-ce qui ouvre votre compte et que personne d’autre ne doit connaître ?',
            ),
            [t('password', 'mot de passe')],
          ),
          b.freeText(
            t(
              'What do you do with your screen when you leave the desk?',
              'Que faites-vous de votre écran en quittant le bureau ?',
            ),
            [t('lock it', 'verrouiller'), t('lock', 'je le verrouille')],
          ),
        ]),
      }),
    ],
  }),
];
