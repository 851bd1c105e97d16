import {type Row} from '../tables/schema';
import {HARBOUR, image, type Seed, t} from './Seed';

type Challenge = Partial<Row<'gamification_challenge'>>;

export function seedGames(seed: Seed): void {
  const {db} = seed;
  const days = {startdate: seed.at(-1, '00:00'), enddate: seed.at(1, '22:00')};
  db.teams.insert({id: 61, eventid: HARBOUR, teamname: 'Team Gull'});
  db.teams.insert({id: 62, eventid: HARBOUR, teamname: 'Team Heron'});

  const add = (id: number, challengetype: string, challengename: string, challengedesc: string, more: Challenge = {}) =>
    db.gamification_challenge.insert({
      id,
      eventid: HARBOUR,
      challengetype,
      challengename,
      challengedesc,
      rewardtype: 'point',
      points: 10,
      trigger_rule: '{"criteria":1}',
      showpopup: 1,
      isactive: 1,
      displayorder: id - 6000,
      settings_json: days,
      ...more,
    });
  add(
    6001,
    'bookmarkitem',
    t('Plan your day', 'Planifiez votre journée', 'خطط ليومك'),
    t(
      'Bookmark three things that you do not want to miss.',
      'Marquez trois choses à ne pas manquer.',
      'أضف إلى مفضلتك ثلاثة أشياء لا تريد أن تفوتك.',
    ),
    {points: 20, trigger_rule: '{"criteria":3}'},
  );
  add(
    6002,
    'openapp',
    t('Good morning, harbour', 'Bonjour, le port', 'صباح الخير أيها المرفأ'),
    t('Open the app on board.', 'Ouvrez l’application à bord.', 'افتح التطبيق على متن السفينة.'),
    {points: 5},
  );
  add(
    6003,
    'socialphotopost',
    t('Show us', 'Montrez-nous', 'أرِنا'),
    t('Post a photo on the harbour wall.', 'Publiez une photo sur le mur du port.', 'انشر صورة على جدار المرفأ.'),
    {points: 15},
  );
  add(
    6004,
    'scansessionqr',
    t('Regular guest', 'Fidèle', 'ضيف دائم'),
    t(
      'Scan the code at the door of a session. Every time counts.',
      'Scannez le code à la porte d’une session. Chaque fois compte.',
      'امسح الرمز عند باب الجلسة. كل مرة تُحتسب.',
    ),
    {isrecurring: 1},
  );
  add(
    6005,
    'exhibitor',
    t('Rope first', 'La corde d’abord', 'الحبل أولًا'),
    t('Visit the page of Tarline Ropes.', 'Visitez la page de Tarline Ropes.', 'زر صفحة Tarline Ropes.'),
    {relatedid: 1301},
  );
  add(
    6006,
    'news',
    t('Well informed', 'Bien informé', 'على اطلاع'),
    t('Read the news of the day.', 'Lisez les nouvelles du jour.', 'اقرأ أخبار اليوم.'),
    {apptabid: 213, points: 5},
  );
  add(
    6007,
    'trivia',
    t('Knots and tides', 'Noeuds et marées', 'عقد ومدّ'),
    t(
      'Three questions, ten points for each right answer.',
      'Trois questions, dix points par bonne réponse.',
      'ثلاثة أسئلة، وعشر نقاط لكل إجابة صحيحة.',
    ),
    {relatedid: 3008},
  );
  add(
    6008,
    'survey',
    t('Tell us more', 'Dites-nous en plus', 'أخبرنا المزيد'),
    t('Answer a survey.', 'Répondez à une enquête.', 'أجب عن استبيان.'),
    {points: 15},
  );
  add(
    6009,
    'gallerycontest',
    t('The smallest thing in the harbour', 'La plus petite chose du port', 'أصغر شيء في المرفأ'),
    t(
      'Photograph it. The picture with the most hearts wins.',
      'Photographiez-la. La photo avec le plus de coeurs gagne.',
      'التقط صورته. تفوز الصورة التي تجمع أكبر عدد من القلوب.',
    ),
    {
      apptabid: 209,
      rewardtype: 'rank',
      points: 0,
      challenge_rule:
        '<p>One picture a person. No people without their consent. Voting ends tomorrow at ten in the evening.</p>',
      settings_json: {...days, maxwinner: 3, winningtext: 'hangs in the pilot house for a year'},
    },
  );
  add(
    6010,
    'gallerycontest',
    t('Best of the quay', 'Le meilleur du quai', 'أجمل ما في الرصيف'),
    t('The pictures of the first morning.', 'Les photos du premier matin.', 'صور الصباح الأول.'),
    {
      apptabid: 220,
      rewardtype: 'rank',
      points: 0,
      result: '4924,4921,4927',
      settings_json: {
        startdate: seed.at(-3, '00:00'),
        enddate: seed.at(-1, '12:00'),
        maxwinner: 3,
        winningtext: 'wins a breakfast with the pilots',
      },
    },
  );
  add(
    6011,
    'makeconnection',
    t('Gulls of a feather', 'Entre mouettes', 'بين النوارس'),
    t(
      'Team Gull only: make a new contact.',
      'Pour l’équipe Gull : nouez un nouveau contact.',
      'لفريق Gull فقط: تعرّف إلى شخص جديد.',
    ),
    {
      settings_json: {...days, assignto: {team: [61]}},
    },
  );
  add(
    6012,
    'ratesession',
    t('Honest listener', 'Auditeur honnête', 'مستمع صادق'),
    t(
      'Rate a session and get the harbour diploma.',
      'Évaluez une session et recevez le diplôme du port.',
      'قيّم جلسة واحصل على شهادة المرفأ.',
    ),
    {
      rewardtype: 'certificate',
      points: 0,
      award: image('award'),
    },
  );
  add(
    6020,
    'quest',
    t('The anchor quest', 'La quête de l’ancre', 'مهمة المرساة'),
    t(
      'Three tasks for a whole team. Somebody has hidden the anchor.',
      'Trois tâches pour toute une équipe. Quelqu’un a caché l’ancre.',
      'ثلاث مهام لفريق كامل. لقد أخفى أحدهم المرساة.',
    ),
    {
      points: 0,
      challenge_rule: '<p>Solve the tasks in their order. One answer counts for the whole team.</p>',
      settings_json: {
        ...days,
        taskmode: 'sequence',
        participants: 'team',
        assignto: {team: [61]},
        maxwinner: 1,
        winningtext: 'sails home on the tall ship',
      },
    },
  );
  const task = (id: number, type: string, name: string, text: string, more: Challenge) =>
    add(id, type, name, text, {challengeidfk: 6020, settings_json: {}, ...more});
  task(
    6021,
    'scanqr',
    t('Find the anchor', 'Trouvez l’ancre', 'اعثروا على المرساة'),
    t(
      'It lies where the oldest rope ends. Scan the code on it.',
      'Elle se trouve au bout de la plus vieille corde. Scannez son code.',
      'إنها حيث ينتهي أقدم حبل. امسحوا الرمز الذي عليها.',
    ),
    {
      answer: 'ANCHOR',
    },
  );
  task(
    6022,
    'uploadmedia',
    t('Prove it', 'Prouvez-le', 'أثبتوا ذلك'),
    t(
      'Take a picture of your team with the anchor.',
      'Prenez votre équipe en photo avec l’ancre.',
      'التقطوا صورة لفريقكم مع المرساة.',
    ),
    {
      points: 20,
      settings_json: {manual_verification: true},
    },
  );
  task(
    6023,
    'verificationtext',
    t('All together', 'Tous ensemble', 'معًا'),
    t(
      'What do sailors call when they pull?',
      'Que crient les marins quand ils tirent ?',
      'بماذا ينادي البحارة حين يشدّون الحبل؟',
    ),
    {
      answer: 'HEAVE HO',
      rewardtype: 'certificate',
      points: 0,
      award: image('award'),
    },
  );

  const earned = (userid: number, challengeid: number, points: number, sessioncounter = 1) =>
    db.gamification_user_points_log.insert({
      eventid: HARBOUR,
      userid,
      challengeid,
      points,
      sessioncounter,
      completed: 1,
      createdon: seed.ago(300),
    });
  // Everybody with an account of their own has opened the app before.
  for (const person of [9151, 9152, 9153, 9154, 9155, 9156, 9160, 9161]) earned(person, 6002, 5);
  earned(9151, 6006, 5);
  earned(9152, 6003, 15);
  earned(9161, 6008, 15);
  const present = db.appuser.filter(person => person.appuserid >= 9211 && person.eventid === HARBOUR);
  present.slice(0, 28).forEach(({appuserid}, index) => {
    earned(appuserid, 6002, 5);
    if (index % 3 === 0) earned(appuserid, 6001, 20, 3);
    if (index % 4 === 1) earned(appuserid, 6004, 10 * (1 + (index % 5)), 1 + (index % 5));
    if (index % 5 === 2) earned(appuserid, 6007, 30);
  });
}
