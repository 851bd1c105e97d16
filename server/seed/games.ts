/*
 * Gives the main demo event its challenges, a team quest and the points that people have earned so
 * far. Two teams come first, then the challenges through one helper with shared defaults, then
 * three tasks that hang from the quest by its id, and last the log of points. The log reads
 * attendees back from the database, so people have to be seeded before this runs. It also repeats
 * challenge ids as plain numbers, so changing one means changing it in both places.
 */
import {type Row} from '../tables/schema';
import {HARBOUR, image, type Seed} from './Seed';

type Challenge = Partial<Row<'gamification_challenge'>>;

export function seedGames(seed: Seed): void {
  const {db} = seed;
  // The window runs from midnight yesterday to ten in the evening tomorrow, so challenges with
  // these dates are open today at any hour.
  const days = {startdate: seed.at(-1, '00:00'), enddate: seed.at(1, '22:00')};
  db.teams.insert({id: 61, eventid: HARBOUR, teamname: 'Team Gull'});
  db.teams.insert({id: 62, eventid: HARBOUR, teamname: 'Team Heron'});

  // More is spread last and beats the defaults field by field. settings_json is replaced as a
  // whole, not merged, so callers that add a setting spread days into it again; without that the
  // challenge would lose its dates. The id also sets the place in the list: 6012 gets displayorder
  // 12.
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
  add(6001, 'bookmarkitem', 'Plan your day', 'Bookmark three things that you do not want to miss.', {
    points: 20,
    trigger_rule: '{"criteria":3}',
  });
  add(6002, 'openapp', 'Good morning, harbour', 'Open the app on board.', {points: 5});
  add(6003, 'socialphotopost', 'Show us', 'Post a photo on the harbour wall.', {points: 15});
  add(6004, 'scansessionqr', 'Regular guest', 'Scan the code at the door of a session. Every time counts.', {
    isrecurring: 1,
  });
  add(6005, 'exhibitor', 'Rope first', 'Visit the page of Tarline Ropes.', {relatedid: 1301});
  add(6006, 'news', 'Well informed', 'Read the news of the day.', {apptabid: 213, points: 5});
  add(6007, 'trivia', 'Knots and tides', 'Three questions, ten points for each right answer.', {relatedid: 3008});
  add(6008, 'survey', 'Tell us more', 'Answer a survey.', {points: 15});
  add(
    6009,
    'gallerycontest',
    'The smallest thing in the harbour',
    'Photograph it. The picture with the most hearts wins.',
    {
      apptabid: 209,
      rewardtype: 'rank',
      points: 0,
      challenge_rule:
        '<p>One picture a person. No people without their consent. Voting ends tomorrow at ten in the evening.</p>',
      settings_json: {...days, maxwinner: 3, winningtext: 'hangs in the pilot house for a year'},
    },
  );
  // This contest is over: its own window closed yesterday at noon, and result already holds three
  // ids, as many as maxwinner names.
  add(6010, 'gallerycontest', 'Best of the quay', 'The pictures of the first morning.', {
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
  });
  add(6011, 'makeconnection', 'Gulls of a feather', 'Team Gull only: make a new contact.', {
    settings_json: {...days, assignto: {team: [61]}},
  });
  add(6012, 'ratesession', 'Honest listener', 'Rate a session and get the harbour diploma.', {
    rewardtype: 'certificate',
    points: 0,
    award: image('award'),
  });
  add(6020, 'quest', 'The anchor quest', 'Three tasks for a whole team. Somebody has hidden the anchor.', {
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
  });
  // A task is a challenge with a parent. The empty settings_json takes away the default dates, and
  // the task's own more can replace it again, as 6022 does.
  const task = (id: number, type: string, name: string, text: string, more: Challenge) =>
    add(id, type, name, text, {challengeidfk: 6020, settings_json: {}, ...more});
  task(6021, 'scanqr', 'Find the anchor', 'It lies where the oldest rope ends. Scan the code on it.', {
    answer: 'ANCHOR',
  });
  task(6022, 'uploadmedia', 'Prove it', 'Take a picture of your team with the anchor.', {
    points: 20,
    settings_json: {manual_verification: true},
  });
  task(6023, 'verificationtext', 'All together', 'What do sailors call when they pull?', {
    answer: 'HEAVE HO',
    rewardtype: 'certificate',
    points: 0,
    award: image('award'),
  });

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
  // The remainders make people differ. Index 9 divides by 3 and leaves 1 by 4, so besides the 5
  // points for opening the app it gets 20 for 6001 and 10 * (1 + 4) = 50 for 6004, with a counter
  // of 5. Index 2 gets 30 for the trivia: three right answers at ten points.
  present.slice(0, 28).forEach(({appuserid}, index) => {
    earned(appuserid, 6002, 5);
    if (index % 3 === 0) earned(appuserid, 6001, 20, 3);
    if (index % 4 === 1) earned(appuserid, 6004, 10 * (1 + (index % 5)), 1 + (index % 5));
    if (index % 5 === 2) earned(appuserid, 6007, 30);
  });
}
